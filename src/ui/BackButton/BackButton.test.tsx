import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BackHandler } from 'react-native';
import { navigate, navigator } from '@/routes/service';
import { currentRoute } from '~/test/navigation';
import { BackButton } from './BackButton';

// Tests tap faster than the debounce allows.
jest.mock('@/config/constants', () => ({
  ...jest.requireActual('@/config/constants'),
  DEBOUNCE_TIME: 0,
}));

const Stack = createNativeStackNavigator();

/** The buttons of two screens, the second over the first. */
const open = (...buttons: [lower: () => ReactNode, upper: () => ReactNode]) => {
  const [Lower, Upper] = buttons;
  const view = render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="ForgotPassword" component={Lower} />
        <Stack.Screen name="SignIn" component={Upper} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigate('SignIn'));
  return view;
};

type Listener = Parameters<typeof BackHandler.addEventListener>[1];
const listeners: Listener[] = [];
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener: Listener) => {
  listeners.push(listener);
  return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
});

/** As on a phone: the listener that came last is asked first. */
const pressKey = () =>
  act(() => void listeners.toReversed().some(listener => listener({} as never)));

test('the phone’s back key is answered by the screen in front alone', () => {
  const onLowerPress = jest.fn();
  open(
    () => <BackButton onPress={onLowerPress} />,
    () => <BackButton />,
  );
  pressKey();
  expect(currentRoute()).toBe('ForgotPassword');
  expect(onLowerPress).not.toHaveBeenCalled();
  pressKey();
  expect(onLowerPress).toHaveBeenCalledTimes(1);
  expect(currentRoute()).toBe('ForgotPassword');
});

test('a handler takes the place of going back, unless both are asked for', () => {
  const onPress = jest.fn();
  const pressUpper = (upper: ReactNode) =>
    fireEvent.press(
      open(
        () => null,
        () => upper,
      ).getByTestId('BackButton'),
    );
  pressUpper(<BackButton onPress={onPress} />);
  expect(currentRoute()).toBe('SignIn');
  pressUpper(<BackButton onPress={onPress} backOnPress />);
  expect(currentRoute()).toBe('ForgotPassword');
  expect(onPress).toHaveBeenCalledTimes(2);
});
