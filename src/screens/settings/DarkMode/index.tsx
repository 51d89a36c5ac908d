import { useSharedValue } from 'react-native-reanimated';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { identify, track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { app, type DarkModeChoice } from '@/state/shell/app';
import { useTheme } from '@/theme/theme';
import { DarkModeView } from './DarkModeView';
import { handleAnimation } from './fade';

const { selectTrackId, selectEmail } = auth.selectors;

const useTrackDarkModeSwitched = () => {
  const getState = useGetState();
  return async (darkMode: DarkModeChoice) => {
    await identify(selectTrackId(getState()), selectEmail(getState()), { darkMode });
    track(ACTION_NAMES.DARK_MODE_SWITCHED, { type: darkMode });
  };
};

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
