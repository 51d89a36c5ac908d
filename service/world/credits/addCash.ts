import type { Account } from '../accounts';

export const roundToCents = (dollars: number) => Math.round(dollars * 100) / 100;

/** Raises a customer's Mivo Cash, and with it the total of their credits. */
export const addCash = ({ user }: Account, dollars: number) => {
  user.credit = roundToCents((user.credit ?? 0) + dollars);
  user.totalCredits = roundToCents((user.totalCredits ?? 0) + dollars);
};
