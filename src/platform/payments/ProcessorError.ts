/** Holds nothing of the card, so it may be reported. */
export class ProcessorError extends Error {
  override name = 'ProcessorError';
  /** The card is wrong or was declined: the customer's matter, and no fault of the app's. */
  readonly isCardError: boolean;

  constructor(message: string, isCardError = false) {
    super(message);
    this.isCardError = isCardError;
  }
}
