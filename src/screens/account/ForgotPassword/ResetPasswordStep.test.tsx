import { fireEvent } from '@testing-library/react-native';
import { auth } from '@/state/account/auth';
import { forgotPassword } from '@/state/account/forgotPassword';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { ResetPasswordStep } from './ResetPasswordStep';

const RESET = 'POST /api/auth/reset/:token';

/** The step as the link in the e-mail opens it. */
const followLink = async (token: string, knownEmail?: string) => {
  const app = await openScreen(<ResetPasswordStep />, {
    route: 'ForgotPassword',
    params: { token },
    before: ({ store, service }) => {
      service.world.accounts.add(aCustomer({ email: 'ada@shop.test' }), 'forgotten');
      service.world.outbox.send({ to: 'ada@shop.test', text: '', code: token });
      if (knownEmail) {
        store.dispatch(forgotPassword.creators.setValues({ email: knownEmail }));
      }
    },
  });
  return {
    ...app,
    choose: (password: string) => {
      fireEvent.changeText(app.getByLabelText('New Password'), password);
      fireEvent.press(app.getByText('Create new password'));
    },
  };
};

test('whoever asked on this phone is signed in with the new password', async () => {
  const { store, service, choose } = await followLink('one/two?', 'ada@shop.test');
  choose('short');
  choose('long enough');
  await eventually(() =>
    expect(auth.selectors.selectEmail(store.getState())).toBe('ada@shop.test'),
  );
  expect(service.bodiesOf(RESET)).toEqual([{ password: 'long enough' }]);
});

test('anybody else goes to the sign-in, and an old link says so', async () => {
  const { service, opened, choose, findByLabelText } = await followLink('token');
  service.answer(RESET, { status: 400, body: { message: 'This link has expired.' } });
  choose('long enough');
  await eventually(() => expect(service.requestsTo(RESET)).toHaveLength(1));
  expect((await findByLabelText('New Password')).props['value']).toBe('long enough');
  expect(opened).toEqual([]);

  service.clearAnswers();
  // Within a second it would count as a double tap.
  await new Promise(resolve => setTimeout(resolve, 1000));
  choose('long enough');
  await eventually(() => expect(opened.map(({ name }) => name)).toEqual(['SignIn']));
});
