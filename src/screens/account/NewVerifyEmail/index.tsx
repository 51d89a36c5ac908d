import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import {
  useNavigateAfterGoBack,
  useNavigation,
  useNavigationParam,
  useOnFocus,
} from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { NewVerifyEmailView } from './NewVerifyEmailView';

/** Asks the customer to follow the link that we sent, and closes once that has happened. */
export default function NewVerifyEmail() {
  const { navigate } = useNavigation();
  const close = useCloseScreen();
  const navigateAfterGoBack = useNavigateAfterGoBack();
  const context = useNavigationParam('NewVerifyEmail', 'context');
  const email = useAppSelector(auth.selectors.selectEmail);

  const trackTapped = useTappedEvent();
  useMountEffect(() => {
    const from = context ?? TRACKING_CONTEXT.ORDERS_PAGE;
    trackTapped(ACTION_NAMES.VERIFY_EMAIL_LOADED, { context: from }, true);
  });

  const fetchUser = useAction(auth.creators.fetch);
  useOnFocus(() => fetchUser());

  const isVerified = useAppSelector(auth.selectors.selectIsEmailVerified);
  useOnChange(isVerified, wasVerified => {
    if (wasVerified === false && isVerified) {
      close();
      if (context === TRACKING_CONTEXT.ORDERS_PAGE) {
        navigate('Wizard');
      }
    }
  });

  return <NewVerifyEmailView email={email} onChange={() => navigateAfterGoBack('ChangeEmail')} />;
}
