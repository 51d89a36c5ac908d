import type { PaymentMethodCode } from '@/api/records/payments';

/** Who pays for which order, and with what. */
type Payer = {
  id: string;
  account: { user: { _id: string } };
  paymentMethodCode: PaymentMethodCode;
  source?: string;
};

export type LedgerEntry = {
  kind: 'charge' | 'refund' | 'declined';
  cents: number;
  orderId: string;
  customerId: string;
  method: PaymentMethodCode;
  /** The saved card, where one pays. */
  source?: string;
};

const SIGNS = { charge: 1, refund: -1, declined: 0 };

/** All money that moved between the customers and the shop, and the charges that were declined. */
export const createLedger = () => {
  const entries: LedgerEntry[] = [];
  const declinedCards = new Set<string>();

  const record = (kind: LedgerEntry['kind'], cents: number, payer: Payer) => {
    const { id, account, paymentMethodCode, source } = payer;
    const customerId = account.user._id;
    entries.push({ kind, cents, orderId: id, customerId, method: paymentMethodCode, source });
  };
  const accepts = ({ source }: Payer) => source === undefined || !declinedCards.has(source);
  const centsPaidFor = (orderId: string) =>
    entries.reduce(
      (sum, entry) => (entry.orderId === orderId ? sum + SIGNS[entry.kind] * entry.cents : sum),
      0,
    );

  return {
    /** The oldest first. */
    entries: entries as readonly LedgerEntry[],
    /** The ids of the saved cards whose bank says no. */
    declinedCards,
    accepts,
    /** Charges less refunds. */
    centsPaidFor,
    /** Charges or refunds what it takes for the order to have paid so much. False when declined. */
    settle(payer: Payer, cents: number) {
      const owed = cents - centsPaidFor(payer.id);
      if (owed > 0 && !accepts(payer)) {
        record('declined', owed, payer);
        return false;
      }
      if (owed !== 0) {
        record(owed > 0 ? 'charge' : 'refund', Math.abs(owed), payer);
      }
      return true;
    },
  };
};

export type Ledger = ReturnType<typeof createLedger>;
