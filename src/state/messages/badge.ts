import { fetchBadgeNumber } from '@/api/endpoints/messages';
import { type AppState, makeApiDuck } from '../kit';

const duck = makeApiDuck('badge', { endpoint: fetchBadgeNumber, reads: 'chatBadge' });

const selectBadgeNumber = (state: AppState) => duck.selectors.selectData(state)?.badgeNumber ?? 0;

/** How many of the stylist's messages are unread. */
export const badge = { ...duck, selectors: { ...duck.selectors, selectBadgeNumber } };
