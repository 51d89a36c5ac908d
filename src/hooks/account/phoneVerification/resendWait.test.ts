import { phoneCredentials } from '@/state/account/phoneCredentials';
import { startApp } from '../../../../test/startApp';
import { startResendWait } from './resendWait';

const { selectResendingAllowed } = phoneCredentials.selectors;

const start = async () => {
  const { store } = await startApp();
  jest.useFakeTimers();
  return {
    fail: () => startResendWait(store),
    resend() {
      store.dispatch(phoneCredentials.creators.setResendTimestamp());
      startResendWait(store);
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
