import { useSharedValue } from 'react-native-reanimated';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { app, type DarkModeChoice } from '@/state/shell/app';
import { useTheme } from '@/theme/theme';
import { DarkModeView } from './DarkModeView';
import { handleAnimation } from './fade';
import { useTrackDarkModeSwitched } from './useTrackDarkModeSwitched';

/** Lets the customer choose the theme, and fades into it. */
export default function DarkMode() {
  const choice = useAppSelector(app.selectors.selectDarkMode);
  const setDarkMode = useAction(app.creators.setDarkMode);
  const trackSwitched = useTrackDarkModeSwitched();

  const theme = useTheme(0, 1);
  const darkness = useSharedValue<number>(theme);
  useOnChange(theme, () => handleAnimation(darkness, theme));

  const choose = (next: DarkModeChoice) => {
    setDarkMode(next);
    trackSwitched(next);
  };
  return <DarkModeView choice={choice} darkness={darkness} onChoose={choose} />;
}
