import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Config, IS_PROD_BUILD } from '@/config/build';
import { useAppSelector } from '@/hooks/core/store';
import { BUILD_NUMBER, VERSION } from '@/platform/device';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { logger } from '@/platform/logger';
import { auth } from '@/state/account/auth';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { RegularText } from '@/ui/Text/Text';

const TAPS_PER_REPORT = 5;
const HOLD_FOR_LOGS = 5000;

const shareLogs = () => logger.share().catch(() => {});

/** Names the build. For support: every fifth tap sends a test report, a long press shares the log. */
export function AppInfoLine() {
  const player = useAppSelector(auth.selectors.selectIsCustomPlayerEnabled) ? 'C' : '';
  const update = useAppSelector(app.selectors.selectCodePushLabel) ?? '';
  const environment = IS_PROD_BUILD ? '' : Config.CONFIG_NAME;

  const taps = useRef(0);
  const countTap = () => {
    taps.current += 1;
    if (taps.current % TAPS_PER_REPORT === 0) {
      captureException(new AppError('sentry test', 'test'));
    }
  };

  return (
    <Pressable
      role="button"
      onPress={countTap}
      onLongPress={shareLogs}
      delayLongPress={HOLD_FOR_LOGS}
      style={styles.line}
    >
      <RegularText fontSize={10} color={COLORS.grey16}>
        {`${environment} v${VERSION} ${player} (${BUILD_NUMBER}) ${update} `}
      </RegularText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-end', paddingHorizontal: 16, paddingVertical: 8 },
});
