import type { ReactNode } from 'react';
import { useColorScheme } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { app } from '@/state/shell/app';
import { ThemeProvider } from '@/theme/theme';

/** Draws the app dark when the customer chose so, or left it to a device that is dark. */
export function AppThemeProvider({ children }: { children: ReactNode }) {
  const isChosen = useAppSelector(app.selectors.selectIsSelectedDarkMode);
  const isAutomatic = useAppSelector(app.selectors.selectIsAutoDarkMode);
  const isDeviceDark = useColorScheme() === 'dark';

  return (
    <ThemeProvider darkTheme={isChosen || (isAutomatic && isDeviceDark)}>{children}</ThemeProvider>
  );
}
