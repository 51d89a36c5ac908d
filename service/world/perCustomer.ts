import type { Account } from './accounts';

/** Something that each customer has one of, made when it is first asked for. */
export const perCustomer = <Held>(make: () => Held) => {
  const held = new Map<string, Held>();
  return ({ user }: Account): Held => {
    const known = held.get(user._id);
    if (known !== undefined) {
      return known;
    }
    const made = make();
    held.set(user._id, made);
    return made;
  };
};
