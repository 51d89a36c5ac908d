import { StyleSheet } from 'react-native';
import { ButtonsWrapper, HostOverlay, WideButton } from '@/components/live/overlay/HostOverlay';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { CachedImage } from '@/platform/image';
import { streamWizard } from '@/state/live/streamWizard';

/** Confirms that a show was scheduled, and clears the wizard on "OK". */
export default function StreamScheduled() {
  const liveId = useNavigationParam('StreamScheduled', 'liveId');
  const uri = useAppSelector(streamWizard.selectors.selectThumbnail)?.uri;
  const resetWizard = useAction(streamWizard.creators.reset);
  const close = useCloseScreen();
  const confirm = () => {
    close();
    resetWizard();
  };
  return (
    <HostOverlay
      liveId={liveId}
      title={t('stream.streamScheduled')}
      backdrop={!!uri && <CachedImage source={{ uri }} style={StyleSheet.absoluteFill} />}
    >
      <ButtonsWrapper>
        <WideButton size="large" onPress={confirm}>
          {t('stream.ok')}
        </WideButton>
      </ButtonsWrapper>
    </HostOverlay>
  );
}
