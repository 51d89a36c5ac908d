import type { AddressComponent } from '@/platform/places/types';

/** The parts of a picked place. Its `street` is the street's name, not the apartment. */
export function getAddressValues(components: readonly AddressComponent[] = []) {
  const find = (type: string) =>
    components.find(({ types }) => types?.[0] === type)?.long_name ?? '';
  return {
    postalCode: find('postal_code'),
    streetNumber: find('street_number'),
    city: find('locality'),
    street: find('route'),
    state: find('administrative_area_level_1'),
  };
}

export const getFormmatedAddressName = (streetNumber = '', street = '') =>
  `${streetNumber} ${street}`.trim();
