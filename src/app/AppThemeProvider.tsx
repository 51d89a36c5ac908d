import { type ReactNode, useEffect } from 'react';
import { useColorScheme } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { setDialogStyle } from '@/platform/alert/appearance';
import { app } from '@/state/shell/app';
import { ThemeProvider } from '@/theme/theme';

/** Draws the app dark when the customer chose so, or left it to a device that is dark. */
export function AppThemeProvider({ children }: { children: ReactNode }) {
  const isChosen = useAppSelector(app.selectors.selectIsSelectedDarkMode);
  const isAutomatic = useAppSelector(app.selectors.selectIsAutoDarkMode);
  const isDeviceDark = useColorScheme() === 'dark';
  const isDark = isChosen || (isAutomatic && isDeviceDark);
  useEffect(() => setDialogStyle(isDark ? 'dark' : 'light'), [isDark]);

  return <ThemeProvider darkTheme={isDark}>{children}</ThemeProvider>;
}
