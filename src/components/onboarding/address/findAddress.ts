import type { Residence } from '@/api/records/account';

export const ADDRESS_TEXTS = [
  'name',
  'surname',
  'area',
  'street',
  'city',
  'postalCode',
  'state',
  'instruction',
] as const;

/** Whether both are one address. Which one is the default changes with the others. */
export const isSameAddress = (a: Residence, b: Residence) =>
  ADDRESS_TEXTS.every(key => (a[key] || '') === (b[key] || ''));

/**
 * Where the list has this address by now, or -1. Addresses have no ids, and the place at which one
 * was seen may be another's since. Of two that are alike, the one at that place is meant.
 */
export const findAddress = (
  addresses: readonly Residence[],
  address: Residence | undefined,
  place = -1,
) => {
  if (!address) {
    return -1;
  }
  const there = addresses[place];
  return there && isSameAddress(there, address)
    ? place
    : addresses.findIndex(other => isSameAddress(other, address));
};
