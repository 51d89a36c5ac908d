import { Keyboard, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ButtonsWrapper, HostOverlay, WideButton } from '@/components/live/overlay/HostOverlay';
import {
  createOverlayIcon,
  RoundOverlayButton,
} from '@/components/live/overlay/RoundOverlayButton';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useShareShow } from '@/hooks/live/useShareShow';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { liveDelete, liveFinish } from '@/state/live/hostRequests';
import { streamRecorder } from '@/state/live/streamRecorder';
import { COLORS } from '@/theme/colors';
import { roundLine } from '@/theme/fragments';
import { useTrackFinishedTapped } from './tracking';

export function WantEndOverlay({ liveId }: { liveId: string }) {
  const [setWantEnd, setFinished, setIsStreaming, finish] = useActions([
    streamRecorder.creators.setWantEndOverlay,
    streamRecorder.creators.setStreamFinished,
    streamRecorder.creators.setIsStreaming,
    liveFinish.creators.fetch,
  ]);
  useMountEffect(() => Keyboard.dismiss());
  const end = () => {
    setFinished(true);
    setIsStreaming(false);
    finish({ data: liveId, showErrorNotification: true }, { retry: true });
  };
  return (
    <HostOverlay liveId={liveId} title={t('stream.wantEndStream')}>
      <ButtonsWrapper style={styles.row}>
        <WideButton onPress={end} style={styles.half}>
          {t('stream.endNow')}
        </WideButton>
        <WideButton type="transparent" onPress={() => setWantEnd(false)} style={styles.half}>
          {t('stream.cancel')}
        </WideButton>
      </ButtonsWrapper>
    </HostOverlay>
  );
}

const CrossIcon = createOverlayIcon('close', 12);
const ShareIcon = createOverlayIcon('shareShare', 20);

const BIN = 'M3.5 5.5h13M8 3h4M5 5.5l.8 11.5h8.4L15 5.5M8.4 9v4.5M11.6 9v4.5';

function BinIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20">
      <Path {...roundLine} d={BIN} stroke={COLORS.white} strokeWidth={1.3} />
    </Svg>
  );
}

export function StreamEndedOverlay({ liveId }: { liveId: string }) {
  const { topInset } = useLayout();
  const { navigate } = useNavigation();
  const userId = useAppSelector(auth.selectors.selectUserId) ?? '';
  const isDeleting = !!useAppSelector(liveDelete.selectors.selectLoading);
  const sendDelete = useSend(liveDelete.creators.fetch);
  const share = useShareShow(liveId, { liveId, context: TRACKING_CONTEXT.LIVE_RECORDER_ENDED });
  const trackTap = useTrackFinishedTapped();
  const close = () => {
    trackTap('close');
    navigate('SocialBottomNavigator');
  };
  const remove = async () => {
    trackTap('delete');
    const { kind } = await sendDelete({ data: { liveId, userId }, showErrorNotification: true });
    if (kind === 'done') {
      close();
    }
  };
  return (
    <HostOverlay liveId={liveId} title={t('stream.streamEnded')}>
      <RoundOverlayButton
        Icon={CrossIcon}
        accessibilityLabel={t('liveControls.close')}
        onPress={close}
        style={[styles.close, { top: topInset + 16 }]}
      />
      <ButtonsWrapper>
        <WideButton type="transparent" Icon={ShareIcon} onPress={share}>
          {t('stream.shareYourLive')}
        </WideButton>
        <WideButton type="transparent" Icon={BinIcon} isLoading={isDeleting} onPress={remove}>
          {t('stream.deleteStream')}
        </WideButton>
      </ButtonsWrapper>
    </HostOverlay>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  close: { position: 'absolute', right: 16, backgroundColor: COLORS.grey22 },
});
