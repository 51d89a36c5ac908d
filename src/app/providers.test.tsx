import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, useColorScheme } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { useRefresh } from '@/hooks/shell/refresh';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { navigate, navigator } from '@/routes/service';
import { app } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { OFF, ON, SYSTEM } from '@/theme/darkMode';
import { RegularText } from '@/ui/Text/Text';
import { startApp } from '~/test/startApp';
import { AppThemeProvider, RefreshProvider } from './providers';

jest.mock('react-native/Libraries/Utilities/useColorScheme', () => ({
  __esModule: true,
  default: jest.fn(),
}));

const getTextColor = () => StyleSheet.flatten(screen.getByText('Ann').props.style).color;

test.each(['dark', 'light', null] as const)(
  'the app is dark or light as chosen, on a device that says %s',
  scheme => {
    jest.mocked(useColorScheme).mockReturnValue(scheme as 'dark');
    const store = createStore(combineReducers({ [app.mountPoint]: app.reducer }));
    render(
      <Provider store={store}>
        <AppThemeProvider>
          <RegularText>Ann</RegularText>
        </AppThemeProvider>
      </Provider>,
    );

    const device = scheme === 'dark' ? '#fff' : '#000';
    expect(getTextColor()).toBe(device);
    for (const [choice, color] of [
      [ON, '#fff'],
      [OFF, '#000'],
      [SYSTEM, device],
    ] as const) {
      act(() => void store.dispatch(app.creators.setDarkMode(choice)));
      expect(getTextColor()).toBe(color);
    }
  },
);

jest.mock('@/screens/feed/Feed', () => () => null);
jest.mock('@/screens/discover/NewDiscover', () => () => null);

const Again = () => {
  const refresh = useRefresh();
  return (
    <>
      <Text onPress={() => refresh()}>Refresh the app</Text>
      <Text onPress={() => refresh({ routeName: 'NewDiscover' })}>Start in the Shop</Text>
    </>
  );
};

test('a refresh starts the navigation anew and leaves the store alone', async () => {
  const { store, wrapper } = await startApp();
  store.dispatch(gates.creators.setIsSplashVisible(false));
  store.dispatch(app.creators.setDarkMode('On'));
  render(
    <RefreshProvider>
      <NavigationRoot>
        <Again />
      </NavigationRoot>
    </RefreshProvider>,
    { wrapper },
  );
  const getRouteName = () => navigator.getCurrentRoute()?.name;
  await act(async () => navigate('NewDiscover'));
  expect(getRouteName()).toBe('NewDiscover');
  await act(async () => void fireEvent.press(screen.getByText('Refresh the app')));
  expect(getRouteName()).toBe('Feed');
  expect(app.selectors.selectDarkMode(store.getState())).toBe('On');

  await act(async () => navigate('NewDiscover'));
  expect(getRouteName()).toBe('NewDiscover');

  await act(async () => navigate('Feed'));
  await act(async () => void fireEvent.press(screen.getByText('Start in the Shop')));
  expect(getRouteName()).toBe('NewDiscover');
});
