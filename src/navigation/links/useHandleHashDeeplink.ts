import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import { useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { getFeedReferral, getUserReferral, USER_LINK } from '@/routes/referralHashes';
import { navigate } from '@/routes/service';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { notificationCenterMarkAsReadByHash } from '@/state/messages/notificationMarks';
import { intro } from '@/state/onboarding/intro';
import { showNotice } from '@/state/shell/notifications';
import { referral } from '@/state/shell/referral';
import { type HashLink, parseHashLink, resolveHashLink } from './hashLinks';
import type { ParsedLink } from './parseLink';

/** Who shared the link, where it tells. */
const getReferral = ({ kind, rest, hash }: HashLink) => {
  switch (kind) {
    case 'fe':
      return getFeedReferral(rest);
    case 'fr':
      return rest.length > 8 ? { authHash: rest.slice(8) } : undefined;
    case 'us':
    case 'go':
      return getUserReferral(hash, USER_LINK);
    default:
      return undefined;
  }
};

/** Behind the intro's wall there is no screen to open yet, and a shared category needs an account. */
const mustWait = ({ kind }: HashLink, state: AppState) =>
  intro.selectors.selectShowSignup(state) ||
  (kind === 'cf' && !auth.selectors.selectIsAuthenticated(state));

/** Opens a short share link. The server has to say what it stands for. */
export const useHandleHashDeeplink = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  return useCallback(
    async (parsed: ParsedLink) => {
      const link = parseHashLink(parsed);
      if (!link) {
        return;
      }
      const found = await resolveHashLink(link);
      if (found?.userId && found.userId === auth.selectors.selectUserId(getState())) {
        // A link to the customer's own profile opens nothing.
        return;
      }
      const data = getReferral(link);
      if (data) {
        dispatch(referral.creators.setReferral({ data }));
      }
      if (link.kind === 'fr') {
        const { fetch } = notificationCenterMarkAsReadByHash.creators;
        dispatch(fetch({ data: { shareHash: link.hash } }));
      }
      if (!found) {
        dispatch(showNotice({ title: t('invalidLink') }));
      } else if (mustWait(link, getState())) {
        dispatch(referral.creators.setActionOnAuthSuccess(found.target));
      } else {
        Keyboard.dismiss();
        navigate(found.target);
      }
    },
    [getState, dispatch],
  );
};
