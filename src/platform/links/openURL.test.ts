/*
 * Checks the ways a link can go through openURL: to the phone if something there opens it, to the
 * error report if the phone's check itself fails, and back to the app's subscribers if it has the
 * app's own scheme.
 */
import { Linking } from 'react-native';
import { captureException } from '../errorReporting/report';
import { links } from './index';
import { openURL } from './openURL';

jest.mock('../errorReporting/report', () => ({ captureException: jest.fn() }));

const canOpen = jest.spyOn(Linking, 'canOpenURL');
const open = jest.spyOn(Linking, 'openURL');

// Forgets earlier calls, so that "not called" speaks of the current test alone.
beforeEach(() => jest.clearAllMocks());

test('a link opens where something on the phone can open it', async () => {
  // openURL has to swallow this refusal: passed on, it would reject the second await below and
  // fail the test.
  open.mockRejectedValue(new Error('refused'));
  canOpen.mockResolvedValueOnce(false);
  await openURL('maps://reno');
  expect(open).not.toHaveBeenCalled();

  canOpen.mockResolvedValueOnce(true);
  await openURL('https://mivo.test');
  expect(open).toHaveBeenCalledWith('https://mivo.test');
  expect(captureException).not.toHaveBeenCalled();
});

test('a phone that cannot say whether it opens the link is reported', async () => {
  const failure = new Error('no activity');
  canOpen.mockRejectedValueOnce(failure);
  await openURL('https://mivo.test');
  expect(captureException).toHaveBeenCalledWith(failure);
  expect(open).not.toHaveBeenCalled();
});

test('a link of the app itself does not leave it', async () => {
  const onLink = jest.fn();
  const stop = links.subscribe(onLink);
  await openURL('ostivan://chat');
  expect(onLink).toHaveBeenCalledWith(expect.objectContaining({ uri: 'ostivan://chat' }));
  // An own link is handed over before the phone is asked at all.
  expect(canOpen).not.toHaveBeenCalled();
  stop();
});
