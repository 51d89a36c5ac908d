import { useDispatch } from 'react-redux';
import type { ReferralHashes, TokenAnswer } from '@/api/records/account';
import type { ApiResponse } from '@/api/responses';
import type { AuthType, Provider } from '@/hooks/account/session/constants';
import { trackFailedEvents } from '@/hooks/account/session/tracking';
import { useAuth } from '@/hooks/account/session/useAuth';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { addSentryInfo, captureException } from '@/platform/errorReporting/report';
import type { SocialProvider } from '@/platform/socialSignIn/types';
import { gates } from '@/state/shell/gates';
import { showNotice } from '@/state/shell/notifications';

type Options<Proof> = {
  network: Provider;
  provider: SocialProvider<Proof>;
  /** Exchanges the provider's credential for our own tokens. */
  request: (proof: Proof & ReferralHashes) => Promise<ApiResponse<TokenAnswer>>;
  type: AuthType;
};

/** Signs in through a social provider. */
export const useSocialSignIn = <Proof extends object>({
  network,
  provider,
  request,
  type,
}: Options<Proof>) => {
  const dispatch = useDispatch();
  const isFullscreen = useNavigationParam('SignIn', 'fullscreen');
  const authenticate = useAuth({ network, type, onError: provider.signOut });
  const showLoader = (isVisible: boolean) => dispatch(gates.creators.setIsLoaderVisible(isVisible));

  return useDebounceCallback(async () => {
    const outcome = await provider.signIn(() => {
      if (!isFullscreen) {
        showLoader(true);
      }
    });
    switch (outcome.kind) {
      case 'proved':
        await authenticate({ request, values: outcome.proof });
        break;
      case 'cancelled':
        if (outcome.message) {
          trackFailedEvents({ network, type, error: outcome.message });
        }
        showLoader(false);
        break;
      case 'notAuthorized':
        addSentryInfo('Apple Auth', `Not supported credentials state: ${outcome.state}`);
        break;
      case 'failed':
        if (outcome.unexpected) {
          captureException(outcome.unexpected);
        }
        trackFailedEvents({ network, type, error: outcome.message });
        dispatch(showNotice({ title: outcome.notice }));
        showLoader(false);
        break;
    }
  }, [network, type]);
};
