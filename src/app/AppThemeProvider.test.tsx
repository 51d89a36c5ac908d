import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, useColorScheme } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { app } from '@/state/shell/app';
import { OFF, ON, SYSTEM } from '@/theme/darkMode';
import { RegularText } from '@/ui/Text/Text';
import { AppThemeProvider } from './AppThemeProvider';

jest.mock('react-native/Libraries/Utilities/useColorScheme', () => ({
  __esModule: true,
  default: jest.fn(),
}));

const getTextColor = () => StyleSheet.flatten(screen.getByText('Ann').props.style).color;

test.each(['dark', 'light', null] as const)('on a device that says %s', scheme => {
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
});
