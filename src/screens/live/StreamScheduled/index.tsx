import { StyleSheet } from 'react-native';
import { ButtonsWrapper, HostOverlay, WideButton } from '@/components/live/overlay/HostOverlay';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { CachedImage } from '@/platform/image';
import { streamWizard } from '@/state/live/streamWizard';

/** Confirms that a show was scheduled, and clears the wizard as it closes. */
export default function StreamScheduled() {
  const liveId = useNavigationParam('StreamScheduled', 'liveId');
  const uri = useAppSelector(streamWizard.selectors.selectThumbnail)?.uri;
  const resetWizard = useAction(streamWizard.creators.reset);
  useUnmountEffect(() => resetWizard());
  return (
    <HostOverlay
      liveId={liveId}
      title={t('stream.streamScheduled')}
      backdrop={!!uri && <CachedImage source={{ uri }} style={StyleSheet.absoluteFill} />}
    >
      <ButtonsWrapper>
        <WideButton size="large" onPress={useCloseScreen()}>
          {t('stream.ok')}
        </WideButton>
      </ButtonsWrapper>
    </HostOverlay>
  );
}
