import { act, fireEvent } from '@testing-library/react-native';
import { navigate, navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import VerifyPhone from '.';

// Tests tap faster than the debounce allows.
jest.mock('@/config/constants', () => ({
  ...jest.requireActual('@/config/constants'),
  DEBOUNCE_TIME: 0,
}));

const SEND = 'PUT /api/v3/user/phone-number-verification';

// React Navigation warns of non-serializable parameters, but its state is never persisted here.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const open = async (onSuccess?: () => void) => {
  const app = await openScreen(<VerifyPhone />, {
    route: 'VerifyPhone',
    params: { onSuccess },
    over: ['Feed'],
    blankRoutes: ['Feed'],
    signedInAs: aCustomer({ phoneVerified: false }),
  });
  return {
    ...app,
    send: (number: string) => {
      fireEvent.changeText(app.getByTestId('EditPhoneInput'), number);
      fireEvent.press(app.getByTestId('EditPhoneFormSubmitButton'));
    },
    select: <Result,>(read: (state: ReturnType<typeof app.store.getState>) => Result) =>
      read(app.store.getState()),
  };
};

test('a send that fails says why at the field, and can be tried again at once', async () => {
  const { service, send, getByText, findByText, findAllByText, select } = await open();
  service.answer(SEND, { status: 400, body: { message: 'This is a landline.' } });
  send('3105550123');
  await findAllByText('This is a landline.');
  expect(select(phoneCredentials.selectors.selectResendingAllowed)).toBe(false);

  service.clearAnswers();
  fireEvent.press(getByText('Send verification number'));
  await findByText('+1 (310) 555-0123');
  getByText('Please try again in 1 minute');
  expect(service.requestsTo(SEND)).toHaveLength(2);
});

test('a code that is sent after the customer has left asks nobody for it', async () => {
  const { service, send, findByTestId, select } = await open();
  const answer = hold({ service }, SEND);
  send('3105550123');
  await eventually(() => expect(service.requestsTo(SEND)).toHaveLength(1));
  act(() => navigator.goBack());
  act(() => navigate('VerifyPhone'));
  answer();
  await eventually(() => expect(select(phoneCredentials.selectors.selectLoading)).toBe(false));
  await findByTestId('EditPhoneInput');
});

test('a code that was checked without a connection is not called wrong', async () => {
  const { service, send, findByLabelText, getByTestId, queryByText, getNotice } = await open();
  send('3105550123');
  const code = await findByLabelText('Verify your phone number');
  service.answer(`${SEND}/check`, { status: 503 });
  fireEvent.changeText(code, '1234');
  fireEvent.press(getByTestId('VerifyPhoneFormSubmitButton'));
  await eventually(() => expect(getNotice()).toBe('No internet connection'));
  expect(queryByText('Wrong Code')).toBeNull();
});

test('an accepted code reloads the customer and tells the opener', async () => {
  const onSuccess = jest.fn();
  const { send, findByLabelText, getByTestId, queryByText, select } = await open(onSuccess);
  send('3105550123');
  const code = await findByLabelText('Verify your phone number');
  const verify = () => fireEvent.press(getByTestId('VerifyPhoneFormSubmitButton'));

  // An incomplete code is the server's to refuse.
  fireEvent.changeText(code, '99');
  verify();
  await eventually(() => expect(queryByText('Wrong Code')).not.toBeNull());
  expect(onSuccess).not.toHaveBeenCalled();

  fireEvent.changeText(code, '12 34');
  expect(queryByText('Wrong Code')).toBeNull();
  verify();
  await eventually(() => expect(onSuccess).toHaveBeenCalledTimes(1));
  await eventually(() => expect(select(auth.selectors.selectIsPhoneVerified)).toBe(true));
  await act(async () => {});
});
