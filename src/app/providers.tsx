import { Fragment, type ReactNode, useCallback, useEffect, useState } from 'react';
import { useColorScheme } from 'react-native';
import { HighSpeedNetworkContext, NetInfoContext } from '@/hooks/core/network';
import { useAppSelector } from '@/hooks/core/store';
import { RefreshContext } from '@/hooks/shell/refresh';
import { setDialogStyle } from '@/platform/alert/appearance';
import { networkInfo } from '@/platform/network';
import type { NetworkRecord } from '@/platform/network/types';
import { navigate, type RouteRequest } from '@/routes/service';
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

const UNKNOWN: NetworkRecord = {};

/** Until the device has said anything, the network counts as fast. */
const getIsHighSpeed = (record: NetworkRecord) =>
  record === UNKNOWN ||
  record.type === 'wifi' ||
  (record.type === 'cellular' && record.details?.cellularGeneration === '4g');

/** Tells the screens what network the device is in, and whether it carries video. */
export function NetInfoProvider({ children }: { children?: ReactNode }) {
  const [record, setRecord] = useState(UNKNOWN);
  useEffect(() => networkInfo.subscribe(setRecord), []);
  return (
    <NetInfoContext value={record}>
      <HighSpeedNetworkContext value={getIsHighSpeed(record)}>{children}</HighSpeedNetworkContext>
    </NetInfoContext>
  );
}

/** Whoever calls its context's function starts everything below it afresh. */
export function RefreshProvider({ children }: { children?: ReactNode }) {
  const [start, setStart] = useState<{ round: number; route?: RouteRequest }>({ round: 0 });
  const refresh = useCallback(
    (route?: RouteRequest) => setStart(({ round }) => ({ round: round + 1, route })),
    [],
  );
  // An effect of this provider runs after those below it, so the new navigation stands.
  useEffect(() => {
    if (start.route) {
      navigate(start.route);
    }
  }, [start]);
  return (
    <RefreshContext value={refresh}>
      <Fragment key={start.round}>{children}</Fragment>
    </RefreshContext>
  );
}
