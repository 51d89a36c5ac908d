import type { Account } from './accounts';

/** Something that each customer has one of, made when it is first asked for. */
export const perCustomer = <Held>(make: () => Held) => {
  const held = new WeakMap<Account, Held>();
  return (account: Account): Held => {
    const known = held.get(account);
    if (known !== undefined) {
      return known;
    }
    const made = make();
    held.set(account, made);
    return made;
  };
};
