import type { Account } from '../accounts';

const toCents = (dollars: number) => Math.round(dollars * 100) / 100;

/** Raises a customer's Mivo Cash, and with it the total of their credits. */
export const addCash = ({ user }: Account, dollars: number) => {
  user.credit = toCents((user.credit ?? 0) + dollars);
  user.totalCredits = toCents((user.totalCredits ?? 0) + dollars);
};
