import type { DeviceBody } from '@/api/records/account';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';

type Sighting = Readonly<Record<string, string>>;

/** Counts how often each product, brand or collection was shown, to guests too. */
const countSeen = (list: string, idField: string) => (call: Call) => {
  const { timesSeen } = call.world;
  for (const sighting of readBody<Record<string, Sighting[]>>(call)[list] ?? []) {
    const id = sighting[idField];
    if (id) {
      timesSeen.set(id, (timesSeen.get(id) ?? 0) + 1);
    }
  }
  return {};
};

/** What the app reports of its own accord: the device, and what the customer has seen. */
export const statisticsRoutes: readonly Route[] = [
  route('PUT /api/v3/user/update-mobile', call => {
    signedIn(call).device = readBody<DeviceBody>(call);
    return {};
  }),

  route('POST /api/analytics/product/seen/v2', countSeen('seenProducts', 'productId')),
  route('POST /api/analytics/brand/seen/v1', countSeen('brandsSeen', 'brandId')),
  route('POST /api/analytics/collection/seen/v1', countSeen('collectionsSeen', 'collectionId')),
];
