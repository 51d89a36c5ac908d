import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { login } from '@/api/endpoints/account';
import { useFetchActiveOrders, useFetchCardsOnAuth } from '@/app/services/accountData';
import { useLogoutEffects } from '@/app/services/notices';
import { usePaymentMethodsPrefetch } from '@/app/services/shell';
import { useAuth } from '@/hooks/account/session/useAuth';
import { useLogout } from '@/hooks/account/session/useLogout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction } from '@/hooks/core/store';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { gates } from '@/state/shell/gates';
import type { startApp } from '../../startApp';
import type { Random } from '../random';

type App = Awaited<ReturnType<typeof startApp>>;

type Session = { signIn: (email: string, password: string) => Promise<void>; signOut: () => void };

/** Those of the app-wide services that paying needs. */
const Services = ({ onDraw }: { onDraw: (session: Session) => void }) => {
  useFetchCardsOnAuth();
  useFetchActiveOrders();
  usePaymentMethodsPrefetch();
  useLogoutEffects();
  const showSplash = useAction(gates.creators.setIsSplashVisible);
  useMountEffect(() => showSplash(false));
  const signIn = useAuth({ type: 'login' });
  onDraw({
    signOut: useLogout(),
    signIn: (client_id, client_secret) =>
      signIn({ request: login, values: { client_id, client_secret } }),
  });
  return null;
};

/** The real navigation, with the screens that order, keep and return. */
export const openPhone = (wrapper: App['wrapper']) => {
  const phone: { session?: Session } = {};
  const { unmount } = render(
    <NavigationRoot>
      <Services onDraw={session => Object.assign(phone, { session })} />
    </NavigationRoot>,
    { wrapper },
  );
  return Object.assign(phone, { close: unmount });
};

/** Taps one of the controls of this name, often twice in a row. */
export const tap = (random: Random, name: RegExp, role = 'button') => {
  const isDouble = random.happens(0.4);
  const target = random.pick(screen.queryAllByRole(role, { name, disabled: false }));
  if (!target) {
    return `finds no ${name}`;
  }
  // The second tap lands before the screen has been drawn again.
  act(() => {
    fireEvent.press(target);
    if (isDouble) {
      fireEvent.press(target);
    }
  });
  return `${isDouble ? 'double-taps' : 'taps'} ${name}`;
};
