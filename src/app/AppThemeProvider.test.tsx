import { act, render, screen } from '@testing-library/react-native';
import { Text, useColorScheme } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { app } from '@/state/app/app';
import { OFF, ON, SYSTEM } from '@/theme/darkMode';
import { useTheme } from '@/theme/theme';
import { AppThemeProvider } from './AppThemeProvider';

jest.mock('react-native/Libraries/Utilities/useColorScheme', () => ({
  __esModule: true,
  default: jest.fn(),
}));

const Sample = () => <Text>{useTheme('light', 'dark')}</Text>;

test.each(['dark', 'light', null] as const)('on a device that says %s', scheme => {
  jest.mocked(useColorScheme).mockReturnValue(scheme as 'dark');
  const store = createStore(combineReducers({ [app.mountPoint]: app.reducer }));
  render(
    <Provider store={store}>
      <AppThemeProvider>
        <Sample />
      </AppThemeProvider>
    </Provider>,
  );

  const device = scheme === 'dark' ? 'dark' : 'light';
  screen.getByText(device);
  for (const [choice, theme] of [
    [ON, 'dark'],
    [OFF, 'light'],
    [SYSTEM, device],
  ] as const) {
    act(() => void store.dispatch(app.creators.setDarkMode(choice)));
    screen.getByText(theme);
  }
});
