/*
 * Answers changes of the account and the connection with notices, and in two cases with a move to
 * another screen. Each hook watches one value or event; whatever it needs only at that moment is
 * read through getState, so a change of that alone triggers nothing.
 */
import { useEffect } from 'react';
import { useOnAuthChange } from '@/hooks/account/session/useOnAuthChange';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { socialSignIn } from '@/platform/socialSignIn';
import { navigate, useCurrentRouteName } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { app } from '@/state/shell/app';
import { network } from '@/state/shell/network';

/** Brings the customer who signed out, or was signed out, to the Feed. */
export const useLogoutEffects = () => {
  const getState = useGetState();
  const { show } = useNotification();
  useOnAuthChange(undefined, () => {
    navigate('Feed');
    // The sign-outs are not awaited, so the notice below doesn't depend on them, and a provider
    // that isn't there is skipped.
    void socialSignIn.google?.signOut();
    void socialSignIn.facebook?.signOut();
    if (app.selectors.selectApiLogoutError(getState())) {
      show({ title: t('loggedOutError') });
    }
  });
};

export const useNoConnectionNotice = () => {
  const { show } = useNotification();
  const isConnected = useAppSelector(network.selectors.selectIsConnected);
  useEffect(() => {
    // Compares with false because an unknown state is no loss of connection and must stay silent.
    if (isConnected === false) {
      show({ title: t('api.noConnectionTitle'), body: t('api.noConnectionDescription') });
    }
  }, [isConnected, show]);
};

/** The customer has followed the link in our e-mail, perhaps on another device. */
export const useEmailVerifiedNotice = () => {
  const getState = useGetState();
  const { show } = useNotification();
  const routeName = useCurrentRouteName();
  const isVerified = useAppSelector(auth.selectors.selectIsEmailVerified);
  // Only false to true gets through. Undefined to true, as when a verified customer signs in,
  // shows nothing.
  useOnChange(isVerified, wasVerified => {
    // Without a value nobody was signed in.
    if (wasVerified !== false || !isVerified) {
      return;
    }
    const isChanged = auth.selectors.selectUserHasPreviousEmails(getState());
    show({
      icon: 'EMAIL',
      title: t(isChanged ? 'verifyEmail.changed' : 'verifyEmail.verified'),
    });
    if (routeName === 'Order') {
      navigate('Wizard');
    }
  });
};
