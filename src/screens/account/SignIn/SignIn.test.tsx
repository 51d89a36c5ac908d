import { act, screen } from '@testing-library/react-native';
import type { Step } from '@/state/account/signIn';
import { signIn } from '@/state/account/signIn';
import { network } from '@/state/shell/network';
import { openScreen } from '~/test/openScreen';
import { pressWhenReady, type } from '~/test/press';
import { eventually } from '~/test/startApp';
import SignIn from '.';

/** Opens a step whose check with the server has no answer until the connection is back. */
const openWithoutConnection = async (
  step: Step,
  check: 'PUT /api/username' | 'PUT /api/user-email/validate/v1',
) => {
  const { store, service } = await openScreen(<SignIn />, { route: 'SignIn' });
  act(() => void store.dispatch(signIn.creators.setStep(step)));
  service.answer(check, { connection: 'lost', times: 3 });
  return {
    store,
    reconnect: async () => {
      const isConnected = () => network.selectors.selectIsConnected(store.getState());
      await eventually(() => expect(isConnected()).toBe(false));
      act(() => void store.dispatch(network.creators.connectionChanged(true)));
      await eventually(() => expect(service.requestsTo(check)).toHaveLength(4));
    },
  };
};

test('a username that was typed without a connection can be taken once there is one', async () => {
  const { reconnect } = await openWithoutConnection('REGISTER', 'PUT /api/username');
  await screen.findByTestId('SignUpUsername');
  type('SignUpUsername', 'anna');
  await reconnect();
  await eventually(() => expect(screen.getByTestId('SignUpButton')).toBeEnabled());
}, 20_000);

test('so can an account with an e-mail address that was typed without one', async () => {
  const { store, reconnect } = await openWithoutConnection(
    'LOGIN',
    'PUT /api/user-email/validate/v1',
  );
  await screen.findByTestId('SignInEmail');
  type('SignInEmail', 'new@shop.test');
  type('SignInPassword', 'abcdef');
  await reconnect();
  await pressWhenReady('Continue');
  await eventually(() => expect(signIn.selectors.selectStep(store.getState())).toBe('REGISTER'));
}, 20_000);
