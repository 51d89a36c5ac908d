/** An error from Stripe without any card data, so that it may go into error reports. */
export class ProcessorError extends Error {
  override name = 'ProcessorError';
  /** The card was declined or mistyped. Such errors are shown and not reported. */
  readonly isCardError: boolean;

  constructor(message: string, isCardError = false) {
    super(message);
    this.isCardError = isCardError;
  }
}
