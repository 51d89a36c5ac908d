/** The year has two digits. */
type Card = { number: string; expMonth: number; expYear: number; cvc: string };

export type PaymentOutcome =
  | { kind: 'paid' }
  /** The customer closed the pay sheet, or their bank's check. */
  | { kind: 'cancelled' }
  /** The processor answered, with a payment that has not gone through. The result is reported. */
  | { kind: 'unconfirmed'; result: { id?: string; status?: string } }
  | { kind: 'failed'; error: { message?: string }; isDeclined: boolean };

type PaySheet = {
  clientSecret: string;
  /** Who is paid. */
  label: string;
  /** Dollars, with two decimals. */
  amount: string;
  currencyCode: string;
};

/** The card processor. Card data goes to it, and never to the shop's server. */
export type Processor = {
  /** Throws a `ProcessorError`. */
  createCardToken(card: Card): Promise<{ id: string }>;
  /** Pays an intent with the card that the server has attached to it. */
  confirmPayment(clientSecret: string): Promise<PaymentOutcome>;
  /** The phone has Apple Pay, and a card in it. */
  canUsePaySheet(): Promise<boolean>;
  /** The sheet shows the outcome and closes by itself. */
  payOnSheet(sheet: PaySheet): Promise<PaymentOutcome>;
};
