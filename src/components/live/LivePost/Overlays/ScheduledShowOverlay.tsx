import { Fragment, useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useIsFocused } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { Spinner } from '@/platform/spinner';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { BoldText } from '@/ui/Text/Text';
import { differenceInSeconds, parseISO } from '@/utils/dates';
import { OverlayText } from '../../overlay/parts';
import {
  BottomPanel,
  CoverOverlay,
  LiveHostInfo,
  type OverlayProps,
  ShowCover,
  ShowName,
} from './CoverOverlay';
import { NotifyMeLiveButton } from './NotifyMeLiveButton';

/** Whole seconds until a date; 0 for one that is past or unreadable. Ticks only while in front. */
const useSecondsLeft = (date: string | undefined) => {
  const [, tick] = useReducer((count: number) => count + 1, 0);
  const seconds = Math.max(0, differenceInSeconds(parseISO(date ?? ''), Date.now()) || 0);
  const { isSelected } = useSwiperItem();
  const isRunning = useIsFocused() && isSelected && seconds > 0;
  useEffect(() => {
    if (isRunning) {
      const timer = setInterval(tick, 1000);
      return () => clearInterval(timer);
    }
  }, [isRunning]);
  return seconds;
};

const toUnit = (name: 'days' | 'hours' | 'minutes' | 'seconds', count: number) => ({
  name,
  count,
  label: t(`countdown.${name}`, { count }),
});

function ShowCountdown({ seconds }: { seconds: number }) {
  const units = [
    toUnit('days', Math.trunc(seconds / 86_400)),
    toUnit('hours', Math.trunc(seconds / 3600) % 24),
    toUnit('minutes', Math.trunc(seconds / 60) % 60),
    toUnit('seconds', seconds % 60),
  ];
  return (
    <View
      accessible
      role="timer"
      accessibilityLabel={units.map(({ label, count }) => `${count} ${label}`).join(', ')}
      style={styles.row}
    >
      {units.map(({ name, label, count }, index) => (
        <Fragment key={name}>
          {index > 0 && <View style={styles.line} />}
          <View style={styles.unit}>
            <BoldText style={styles.count}>{count}</BoldText>
            <BoldText style={styles.label}>{label}</BoldText>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const { selectScheduledOn, selectUser } = live.selectors;

const TimeToStart = ({ liveId }: OverlayProps) => {
  const seconds = useSecondsLeft(useSelectorFor(selectScheduledOn, liveId));
  const isCounted = seconds === 0;
  return (
    <>
      <OverlayText style={styles.title}>
        {t(isCounted ? 'stream.waitingForHost' : 'stream.willStartIn')}
      </OverlayText>
      {isCounted ? (
        <Spinner size={24} color={COLORS.white} style={styles.spinner} />
      ) : (
        <ShowCountdown seconds={seconds} />
      )}
    </>
  );
};

export function ScheduledShowOverlay({ liveId }: OverlayProps) {
  return (
    <CoverOverlay liveId={liveId}>
      <ShowCover liveId={liveId} raw />
      <ScreenGradient top />
      <BottomPanel>
        <TimeToStart liveId={liveId} />
        <NotifyMeLiveButton liveId={liveId} />
        <ShowName liveId={liveId} />
        <LiveHostInfo
          userId={useSelectorFor(selectUser, liveId)}
          liveId={liveId}
          size={40}
          withBorder
          disabled={false}
        />
      </BottomPanel>
    </CoverOverlay>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', marginBottom: 36 },
  // 18 points on each side, less on the narrowest phones.
  unit: { flexShrink: 1, alignItems: 'center', justifyContent: 'center', width: 84, height: 48 },
  line: { width: 1, height: 28, backgroundColor: COLORS.grey25 },
  count: { fontSize: 24, fontVariant: ['tabular-nums'], color: COLORS.white },
  label: { fontSize: 8, textTransform: 'uppercase', color: COLORS.darkShadow },
  title: { marginVertical: 32, lineHeight: 19.5 },
  spinner: { marginBottom: 16 },
});
