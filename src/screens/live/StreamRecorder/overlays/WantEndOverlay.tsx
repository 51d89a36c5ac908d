import { Keyboard, StyleSheet } from 'react-native';
import { ButtonsWrapper, HostOverlay, WideButton } from '@/components/live/overlay/HostOverlay';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { liveFinish } from '@/state/live/hostRequests';
import { streamRecorder } from '@/state/live/streamRecorder';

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
    finish({ data: liveId, showErrorNotification: true });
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
});
