import { type Route, route } from '../../http/route';

/** What the app reports of its own accord: the device, and what the customer has seen. */
export const statisticsRoutes: readonly Route[] = [
  route('PUT /api/v3/user/update-mobile', () => ({})),

  route('POST /api/analytics/product/seen/v2', () => ({})),
  route('POST /api/analytics/brand/seen/v1', () => ({})),
  route('POST /api/analytics/collection/seen/v1', () => ({})),
];
