import { fetchBadgeNumber, fetchChatMessages, fetchStylist } from '@/api/endpoints/chat';
import { type AppState, makeApiDuck } from '../kit';

/** The customer's conversation with their stylist, the newest message first. */
export const chat = makeApiDuck('chat', {
  endpoint: fetchChatMessages,
  fetchMoreEndpoint: fetchChatMessages,
});

const badgeDuck = makeApiDuck('badge', { endpoint: fetchBadgeNumber });

/** How many messages are unread. */
export const badge = {
  ...badgeDuck,
  selectors: {
    ...badgeDuck.selectors,
    selectBadgeNumber: (state: AppState) => badgeDuck.selectors.selectData(state)?.badgeNumber ?? 0,
  },
};

const stylistDuck = makeApiDuck('stylist', { endpoint: fetchStylist });

/** Who advises the customer. */
export const stylist = {
  ...stylistDuck,
  selectors: {
    ...stylistDuck.selectors,
    selectStylistName: (state: AppState) =>
      stylistDuck.selectors.selectData(state)?.user?.name ?? '',
    selectStylistPicture: (state: AppState) =>
      stylistDuck.selectors.selectData(state)?.user?.picture ?? '',
  },
};
