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

/** Leaves out which one is the default: that changes when another address becomes it. */
export const isSameAddress = (a: Residence, b: Residence) =>
  ADDRESS_TEXTS.every(key => (a[key] || '') === (b[key] || ''));

/**
 * The address's index in the list, or -1. Addresses have no ids, and the list may have changed since
 * the address was seen at `place`. That place only decides between two equal addresses.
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
