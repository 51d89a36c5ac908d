import { REFERRAL_TYPE, SOURCE_TYPE } from '@/platform/analytics/eventValues';
import type { AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';

/** Who invited the customer. Sign-in and sign-up tell the server. */
export const getReferralHashes = (state: AppState) => {
  const { userFollowHash, authHash, userHash } = referral.selectors.selectState(state);
  return { userFollowHash, feedReferralHash: authHash || userHash };
};

/** Who invited the customer and with what, as analytics wants it. */
export const getReferralProperties = (state: AppState) => {
  const { itemId, posterId, postHash, userHash } = referral.selectors.selectState(state);
  const invitation = userHash ? REFERRAL_TYPE.INVITE : null;
  return {
    source: SOURCE_TYPE[`${!!getReferralHashes(state).feedReferralHash}`],
    itemId,
    posterId,
    referralType: postHash ? REFERRAL_TYPE.POST : invitation,
  };
};
