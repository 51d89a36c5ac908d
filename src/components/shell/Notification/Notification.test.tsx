import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { type Notice, notifications, showNotice } from '@/state/shell/notifications';
import { createAppStore } from '@/state/store';
import { ACCESSIBILITY } from '@/theme/ids';
import { Notification } from './Notification';

// Under Jest, React Native's native-driven animations end as soon as they start.
jest.mock('@/platform/animated', () => {
  const { timing } = jest.requireActual(
    'react-native/Libraries/Animated/AnimatedImplementation',
  ).default;
  return {
    ...jest.requireActual('@/platform/animated'),
    timing: (value: unknown, config: object) =>
      timing(value, { ...config, useNativeDriver: false }),
  };
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const start = () => {
  const store = createAppStore({ slices: [notifications] });
  render(
    <Provider store={store}>
      <Notification />
    </Provider>,
  );
  return {
    show: (...notices: Notice[]) =>
      act(() => {
        for (const notice of notices) {
          store.dispatch(showNotice(notice));
        }
      }),
    pass: (time: number) => act(() => jest.advanceTimersByTime(time)),
  };
};

/** The notice's opacity; undefined once it is gone. */
const getOpacity = () => {
  const card = screen.queryByTestId(ACCESSIBILITY.SnackBar);
  return card && StyleSheet.flatten(card.props.style).opacity;
};

test('a newer notice takes the place of the older at once, and gets its full time', () => {
  const { show, pass } = start();
  show({ title: 'A' });
  pass(1000);
  show({ title: 'B', slideOutTime: 6000 });
  expect(screen.queryByText('A')).toBeNull();
  expect(screen.getByText('B')).toBeTruthy();

  pass(6200);
  expect(getOpacity()).toBe(1);
  pass(510);
  expect(getOpacity()).toBeNull();
});

test('a screen reader reads a notice out', () => {
  start().show({ title: 'No internet connection', body: 'Try reconnecting' });
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith(
    'No internet connection. Try reconnecting',
  );
});

test('of several notices at once only the last is drawn, and the same one can come again', () => {
  const { show, pass } = start();
  show({ title: 'A' }, { title: 'B' });
  expect(screen.queryByText('A')).toBeNull();
  pass(3800);
  expect(getOpacity()).toBeNull();
  show({ title: 'B' });
  expect(screen.getByText('B')).toBeTruthy();
});

test('a press acts at once and the notice fades quickly, unless a new one comes', () => {
  const { show, pass } = start();
  const onPress = jest.fn();
  const onNotificationPress = jest.fn();
  show({ title: 'A', onPress, onNotificationPress });
  pass(500);
  fireEvent.press(screen.getByText('A'));
  expect([onNotificationPress, onPress].map(call => call.mock.calls.length)).toEqual([1, 0]);
  pass(100);
  show({ title: 'B', onPress });
  pass(3000);
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onPress).toHaveBeenCalledTimes(1);
  pass(230);
  expect(getOpacity()).toBeNull();
});
