import { StyleSheet, View } from 'react-native';
import { isScreenSmall } from '@/config/screen';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useReconnectTracking, useWillContinueTracking } from '@/hooks/live/tracking';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { network } from '@/state/shell/network';
import { COLORS } from '@/theme/colors';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { BoldText } from '@/ui/Text/Text';
import { OverlayText } from '../../overlay/parts';
import { ReconnectOverlay } from '../../overlay/ReconnectOverlay';
import {
  BottomPanel,
  CoverOverlay,
  LiveHostInfo,
  type OverlayProps,
  ShowCover,
  ShowName,
} from './CoverOverlay';
import { ScheduledShowOverlay } from './ScheduledShowOverlay';
import { ViewerStreamEndedOverlay } from './ViewerStreamEndedOverlay';

const { selectors } = live;

/** The phone is offline or, failing that, the host is away. */
const LiveConnectionOverlays = ({ liveId }: OverlayProps) => {
  const isConnected = useAppSelector(network.selectors.selectIsConnected);
  useReconnectTracking(isConnected);
  return isConnected ? (
    <CoverOverlay liveId={liveId}>
      <OverlayText>{t('stream.streamWillContinueSoon')}</OverlayText>
    </CoverOverlay>
  ) : (
    <ReconnectOverlay />
  );
};

const WayOnButton = (button: ButtonProps) => (
  <Button type="transparent" borderColor={COLORS.grey6} style={styles.wayOn} {...button} />
);

const StreamNotExistsOverlay = ({ liveId }: OverlayProps) => {
  const { replace } = useNavigation();
  return (
    <CoverOverlay liveId={liveId}>
      <OverlayText>{t('stream.streamDoesntExist')}</OverlayText>
      <WayOnButton onPress={() => replace('DiscoverMoreLives')}>
        {t('stream.exploreStreams')}
      </WayOnButton>
    </CoverOverlay>
  );
};

const LoadFailedOverlay = ({ liveId }: OverlayProps) => {
  const fetch = useAction(live.creators.fetch);
  return (
    <CoverOverlay liveId={liveId}>
      <OverlayText style={styles.failure}>{t('defaultError')}</OverlayText>
      <WayOnButton onPress={() => fetch({ data: liveId })}>{t('feed.tryAgain')}</WayOnButton>
    </CoverOverlay>
  );
};

const StreamNotActiveOverlay = ({ liveId }: OverlayProps) => (
  <CoverOverlay liveId={liveId}>
    <View style={styles.stage}>
      <View style={styles.cover}>
        <ShowCover liveId={liveId} />
      </View>
    </View>
    <BottomPanel>
      <BoldText role="heading" style={styles.heading}>
        {t('stream.streamNotActive')}
      </BoldText>
      <ShowName liveId={liveId} />
      <LiveHostInfo userId={useSelectorFor(selectors.selectUser, liveId)} style={styles.host} />
    </BottomPanel>
  </CoverOverlay>
);

/** Conditions and their overlays. The first condition that holds decides. */
const OVERLAYS = [
  [selectors.selectStreamStatus, LiveConnectionOverlays],
  [selectors.selectStreamNotExists, StreamNotExistsOverlay],
  [selectors.selectStreamEnded, ViewerStreamEndedOverlay],
  [selectors.selectLiveNotFoundError, ViewerStreamEndedOverlay],
  [selectors.selectStreamNotActive, StreamNotActiveOverlay],
  [selectors.selectShowCountdown, ScheduledShowOverlay],
  [selectors.selectHasFailedToLoad, LoadFailedOverlay],
] as const;

/** Says why there is nothing to watch, if that is so. */
export function LiveStatusOverlay({ liveId }: OverlayProps) {
  const Overlay = useAppSelector(state => OVERLAYS.find(([holds]) => holds(state, liveId))?.[1]);
  // Not in the overlay, which is unmounted by the time that the host is back.
  useWillContinueTracking(useSelectorFor(selectors.selectStreamWillContinueSoon, liveId));
  return Overlay ? <Overlay liveId={liveId} /> : null;
}

const styles = StyleSheet.create({
  wayOn: { marginTop: 16 },
  failure: { paddingHorizontal: 32 },
  stage: { flex: 1, alignItems: 'center', alignSelf: 'stretch', justifyContent: 'center' },
  cover: {
    height: isScreenSmall ? '75%' : '58%',
    aspectRatio: 0.6,
    borderRadius: 8,
    overflow: 'hidden',
  },
  heading: {
    marginTop: isScreenSmall ? 32 : 56,
    marginBottom: isScreenSmall ? 24 : 40,
    marginHorizontal: 16,
    fontSize: isScreenSmall ? 20 : 22,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.white,
  },
  host: { marginBottom: 24 },
});
