import { startApp } from '~/test/startApp';
import { SIGN_OUT } from '../kit';
import { phoneCredentials } from './phoneCredentials';

const { selectResendingAllowed } = phoneCredentials.selectors;

const start = async () => {
  const { store } = await startApp();
  jest.useFakeTimers();
  const block = () => store.dispatch(phoneCredentials.creators.setResendingAllowed(false));
  return {
    fail: block,
    signOut: () => store.dispatch({ type: SIGN_OUT }),
    resend() {
      store.dispatch(phoneCredentials.creators.setResendTimestamp());
      block();
    },
    edit: () => store.dispatch(phoneCredentials.creators.reset()),
    isAllowedAfter(seconds: number) {
      jest.advanceTimersByTime(1000 * seconds);
      return selectResendingAllowed(store.getState());
    },
  };
};

afterEach(() => jest.useRealTimers());

test('a resend blocks the next one for exactly a minute, whatever ran before', async () => {
  const phone = await start();
  phone.fail();
  expect(phone.isAllowedAfter(40)).toBe(false);
  phone.resend();
  expect(phone.isAllowedAfter(59.9)).toBe(false);
  expect(phone.isAllowedAfter(0.1)).toBe(true);
});

test('of two failed sends the first to be a minute old ends the wait', async () => {
  const phone = await start();
  phone.fail();
  phone.isAllowedAfter(30);
  phone.fail();
  expect(phone.isAllowedAfter(29.9)).toBe(false);
  expect(phone.isAllowedAfter(0.1)).toBe(true);
});

test('another number starts without a wait', async () => {
  const phone = await start();
  phone.resend();
  phone.edit();
  expect(phone.isAllowedAfter(0)).toBe(true);
});

test("one customer's wait does not end the next one's", async () => {
  const phone = await start();
  phone.fail();
  phone.isAllowedAfter(30);
  phone.signOut();
  phone.fail();
  expect(phone.isAllowedAfter(59.9)).toBe(false);
  expect(phone.isAllowedAfter(0.1)).toBe(true);
});
