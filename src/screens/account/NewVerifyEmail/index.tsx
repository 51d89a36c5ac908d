import { useEffect, useRef } from 'react';
import {
  useNavigateAfterGoBack,
  useNavigation,
  useNavigationParam,
  useOnFocus,
} from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { NewVerifyEmailView } from './NewVerifyEmailView';

/** Asks the customer to follow the link that we sent, and closes once that has happened. */
export default function NewVerifyEmail() {
  const { goBack, navigate } = useNavigation();
  const navigateAfterGoBack = useNavigateAfterGoBack();
  const context = useNavigationParam('NewVerifyEmail', 'context');
  const email = useAppSelector(auth.selectors.selectEmail);

  const trackTapped = useTappedEvent();
  useEffect(() => {
    const from = context ?? TRACKING_CONTEXT.ORDERS_PAGE;
    trackTapped(ACTION_NAMES.VERIFY_EMAIL_LOADED, { context: from }, true);
  }, []);

  // The customer comes back from the mail app.
  const fetchUser = useAction(auth.creators.fetch);
  useOnFocus(() => fetchUser());

  const isVerified = useAppSelector(auth.selectors.selectIsEmailVerified);
  const previous = useRef(isVerified);
  useEffect(() => {
    const wasRefuted = previous.current === false;
    previous.current = isVerified;
    if (wasRefuted && isVerified) {
      goBack();
      if (context === TRACKING_CONTEXT.ORDERS_PAGE) {
        navigate('Wizard');
      }
    }
  }, [isVerified]);

  return <NewVerifyEmailView email={email} onChange={() => navigateAfterGoBack('ChangeEmail')} />;
}
