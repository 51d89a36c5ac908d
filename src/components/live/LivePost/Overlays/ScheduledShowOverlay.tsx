import { StyleSheet } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { Spinner } from '@/platform/spinner';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { OverlayText } from '../../overlay/OverlayText';
import { BottomPanel, CoverOverlay, type OverlayProps, ShowCover, ShowName } from './CoverOverlay';
import { LiveHostInfo } from './LiveHostInfo';
import { NotifyMeLiveButton } from './NotifyMeLiveButton';
import { ShowCountdown, useSecondsLeft } from './ShowCountdown';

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
  title: { marginVertical: 32, lineHeight: 19.5 },
  spinner: { marginBottom: 16 },
});
