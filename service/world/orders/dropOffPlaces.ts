/*
 * Serves a fixed list of drop-off places, sorted as asked and converted to the app's records.
 * Hours stay plain numbers while sorting and become clock texts only at the end, because texts
 * such as "10:00 AM" and "9:00 AM" would not sort by time.
 */
import type { DropOffLocationRecord, DropOffSort } from '@/api/records/orders';

/** Hours of the day: 17.5 is 5:30 PM. */
type Hours = { opens: number; closes: number; ground: number; air: number };
type Place = Hours & { name: string; addressLine: string; miles: number; phoneNumber?: string };

/**
 * A place's position here gives its id and postal code, so inserting or moving an entry changes
 * those of the places after it.
 */
const PLACES: readonly Place[] = [
  {
    ...{ name: 'Corner Parcel & Print', addressLine: '214 Larkspur Street', miles: 0.3 },
    ...{ phoneNumber: '(512) 555-0141', opens: 8, closes: 18.5, ground: 17.5, air: 16 },
  },
  {
    ...{ name: 'Juniper Pharmacy', addressLine: '980 Millrace Avenue', miles: 0.8 },
    ...{ phoneNumber: '(512) 555-0168', opens: 9, closes: 22, ground: 15, air: 13 },
  },
  {
    ...{ name: 'Station Square Lockers', addressLine: '1 Station Square', miles: 1.2 },
    ...{ opens: 5, closes: 23.5, ground: 16, air: 14.5 },
  },
  {
    ...{ name: 'Eastside Pack and Ship', addressLine: '4402 Tannery Road', miles: 2.1 },
    ...{ phoneNumber: '(512) 555-0112', opens: 7.5, closes: 20, ground: 19.5, air: 17 },
  },
  {
    ...{ name: 'Airport Freight Counter', addressLine: '3600 Cargo Loop', miles: 6.4 },
    ...{ phoneNumber: '(512) 555-0190', opens: 6, closes: 21, ground: 18, air: 20.5 },
  },
];

/** The smallest comes first. */
const RANKS: Readonly<Record<DropOffSort, (place: Place) => number>> = {
  ClosestLocation: ({ miles }) => miles,
  // Negated so that the latest hour ranks smallest: 19.5 becomes -19.5 and comes before -18.
  LatestGroundDropOffTime: ({ ground }) => -ground,
  LatestAirDropOffTime: ({ air }) => -air,
  LatestCloseTime: ({ closes }) => -closes,
  EarliestOpenTime: ({ opens }) => opens,
};

/**
 * 17.5 gives 5, "30" and PM. Both 0 and 12 leave a remainder of 0, which turns into 12. Any
 * fraction prints as "30", so hours must be whole or half.
 */
const toTime = (hours: number) =>
  `${Math.floor(hours) % 12 || 12}:${hours % 1 ? '30' : '00'} ${hours < 12 ? 'AM' : 'PM'}`;

const show = (place: Place): DropOffLocationRecord => {
  const { name, addressLine, miles, phoneNumber } = place;
  // Found by identity, so `place` must be the very object from the list; a copy would give -1.
  const index = PLACES.indexOf(place);
  return {
    locationId: `place-${index + 1}`,
    distance: { value: miles, unit: 'mi' },
    address: { name, addressLine, city: 'Austin', state: 'TX', postalCode: `7870${index + 1}` },
    phoneNumber,
    geocode: { lat: 30.2672 - miles / 100, lng: -97.7431 + miles / 100 },
    earliestOpenTime: toTime(place.opens),
    latestCloseTime: toTime(place.closes),
    latestGroundDropOffTime: toTime(place.ground),
    latestAirDropOffTime: toTime(place.air),
  };
};

/** The same five are near every ZIP code. An unknown order is by distance. */
export const listDropOffPlaces = (sortBy = '') => {
  // Looking through own entries keeps a name such as "toString" from matching an inherited member.
  const rank =
    Object.entries(RANKS).find(([name]) => name === sortBy)?.[1] ?? RANKS.ClosestLocation;
  // Sorting works in place, so it is done on a copy: `show` still needs the original positions.
  return [...PLACES].sort((one, other) => rank(one) - rank(other)).map(show);
};
