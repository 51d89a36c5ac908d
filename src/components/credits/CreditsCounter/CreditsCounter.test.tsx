import { act } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { auth } from '@/state/account/auth';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { CreditsCounter } from './CreditsCounter';

jest.mock('@/platform/animated', () => {
  const animated = jest.requireActual('@/platform/animated');
  return { ...animated, ...jest.requireActual('@/platform/animated/driver').withDriver(false) };
});

const openCounter = async (totalCredits: number) => {
  const app = await openScreen(<CreditsCounter />, { signedInAs: aCustomer({ totalCredits }) });
  jest.useFakeTimers();
  const [background] = app.getByTestId('creditsButton').children;
  return {
    ...app,
    earn: (credits: number) =>
      act(() => {
        const user = aCustomer({ totalCredits: credits });
        app.store.dispatch({ type: auth.types.SET_DATA, payload: { data: { user } } });
      }),
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
    getLight: () => {
      const { opacity } = StyleSheet.flatten((background as ReactTestInstance).props.style);
      return opacity.__getValue();
    },
  };
};

afterEach(() => jest.useRealTimers());

test.each([
  [12.9, 13.05, 1],
  [12.1, 12.9, 0],
  [13.05, 12.1, 0],
])('from $%d to $%d the light behind the credits reaches %d', async (before, after, light) => {
  const { earn, wait, getLight } = await openCounter(before);
  earn(after);
  wait(200);
  expect(getLight()).toBe(light);
  wait(1200);
  expect(getLight()).toBe(0);
});

test('digits that change roll, and rest on their new value', async () => {
  const { earn, wait, getAllByText, queryByText, getByText } = await openCounter(9.8);
  expect(queryByText('5')).toBeNull();
  earn(10.2);
  wait(300);
  // The first place turns from 9 to 1, past all the digits between them.
  getByText('5');
  wait(1000);
  expect(getAllByText(/^[$.\d]+$/).map(({ props }) => props.children)).toEqual([
    '$',
    '1',
    '0',
    '.20',
  ]);
});
