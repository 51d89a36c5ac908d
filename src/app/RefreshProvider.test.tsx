import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useRefresh } from '@/hooks/shell/refresh';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { navigate, navigator } from '@/routes/service';
import { app } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { startApp } from '~/test/startApp';
import { RefreshProvider } from './RefreshProvider';

jest.mock('@/screens/feed/Feed', () => () => null);
jest.mock('@/screens/discover/NewDiscover', () => () => null);

const Again = () => <Text onPress={useRefresh()}>Refresh the app</Text>;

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
});
