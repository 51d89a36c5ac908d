import { StyleSheet } from 'react-native';
import { ButtonsWrapper, HostOverlay, WideButton } from '@/components/live/overlay/HostOverlay';
import {
  createOverlayIcon,
  RoundOverlayButton,
} from '@/components/live/overlay/RoundOverlayButton';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAppSelector } from '@/hooks/core/store';
import { useShareShow } from '@/hooks/live/useShareShow';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { liveDelete } from '@/state/live/hostRequests';
import { COLORS } from '@/theme/colors';
import { BinIcon } from '../icons';
import { useTrackFinishedTapped } from '../tracking';

const CrossIcon = createOverlayIcon('close', 12);
const ShareIcon = createOverlayIcon('shareShare', 20);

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
  close: { position: 'absolute', right: 16, backgroundColor: COLORS.grey22 },
});
