import { act, fireEvent } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { aCustomer } from '../../../../service/builders/aCustomer';
import { openScreen } from '../../../../test/openScreen';
import { eventually } from '../../../../test/startApp';
import ForgotPassword from '.';

test('who asks for a letter, follows its link and chooses a password is signed in', async () => {
  const app = await openScreen(<ForgotPassword />, { route: 'ForgotPassword' });
  const { accounts, outbox } = app.service.world;
  const account = accounts.add(aCustomer({ email: 'ada@shop.test' }), 'forgotten');

  fireEvent.changeText(app.getByLabelText('Email'), 'Ada@shop.test');
  fireEvent.press(app.getByText('Reset Password'));
  await app.findByText('Check your email');

  act(() => navigator.setParams({ token: outbox.letters.at(-1)?.code }));
  fireEvent.changeText(await app.findByLabelText('New Password'), 'long enough');
  fireEvent.press(app.getByText('Create new password'));
  await eventually(() =>
    expect(auth.selectors.selectEmail(app.store.getState())).toBe('ada@shop.test'),
  );
  expect(account.password).toBe('long enough');
});
