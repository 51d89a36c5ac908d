import { USER_FOLLOW_LINK } from '@/routes/referralHashes';
import { navigate, type RouteRequest } from '@/routes/service';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { getIsFollowLink, getIsItemLink, getReferralData } from './parseLink';

/** Adds what only the whole link tells, so that the request can wait without it. */
export const completeRequest = (request: RouteRequest, link: string): RouteRequest => {
  if (request.routeName === 'UserProfile') {
    return getIsFollowLink(link)
      ? { ...request, params: { ...(request.params as object), preHash: USER_FOLLOW_LINK } }
      : request;
  }
  const referral = getIsItemLink(link) ? getReferralData(link) : undefined;
  return referral && 'postHash' in referral
    ? { routeName: 'Feed', params: { hash: referral.postHash } }
    : request;
};

/** Opens what a link asks for. The profile wizard opens only while steps are left. */
export const openLink = (request: RouteRequest, state: AppState) => {
  const isWizardDone =
    !auth.selectors.selectIsAuthenticated(state) || wizardCompletion.selectWizardCompleted(state);
  if (request.routeName !== 'Wizard' || !isWizardDone) {
    navigate(request);
  }
};
