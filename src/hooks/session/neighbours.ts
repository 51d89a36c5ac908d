import { REFERRAL_TYPE, SOURCE_TYPE } from '@/platform/analytics/eventValues';
import type { AppState } from '@/state/kit';

type Referral = Partial<
  Record<
    'userHash' | 'postHash' | 'authHash' | 'userFollowHash' | 'posterId' | 'itemId',
    string | null
  >
>;

const selectStored = (state: AppState) => (state['@state/referral'] ?? {}) as Referral;

/** Who invited the customer. Sign-in and sign-up tell the server. */
export const selectReferralHashes = (state: AppState) => {
  const { userFollowHash, authHash, userHash } = selectStored(state);
  return { userFollowHash: userFollowHash ?? null, feedReferralHash: authHash || userHash || null };
};

/** The same for analytics. */
export const getReferralProperties = (state: AppState) => {
  const { itemId, posterId, postHash, userHash } = selectStored(state);
  const isReferred = !!selectReferralHashes(state).feedReferralHash;
  const invitation = userHash ? REFERRAL_TYPE.INVITE : null;
  return {
    source: SOURCE_TYPE[`${isReferred}`],
    itemId: itemId ?? null,
    posterId: posterId ?? null,
    referralType: postHash ? REFERRAL_TYPE.POST : invitation,
  };
};

type GuestCartLine = { productId: string; quantity: number; source?: readonly unknown[] };

/** What a guest put into the cart, as the account's cart takes it. */
export const getGuestCartLines = (state: AppState) => {
  const { data = {} } = (state['@state/guestProducts'] ?? {}) as {
    data?: Readonly<Record<string, GuestCartLine>>;
  };
  return Object.values(data).map(({ productId, quantity, source = [] }) => ({
    productItemId: productId,
    quantity,
    source,
  }));
};
