import { Keyboard, StyleSheet } from 'react-native';
import { ButtonsWrapper, HostOverlay, WideButton } from '@/components/live/overlay/HostOverlay';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { liveFinish } from '@/state/live/hostRequests';
import { streamRecorder } from '@/state/live/streamRecorder';

export function WantEndOverlay({ liveId }: { liveId: string }) {
  const [setWantEnd, setFinished, setIsStreaming, finish, fetchUser] = useActions([
    streamRecorder.creators.setWantEndOverlay,
    streamRecorder.creators.setStreamFinished,
    streamRecorder.creators.setIsStreaming,
    liveFinish.creators.fetch,
    auth.creators.fetch,
  ]);
  useMountEffect(() => Keyboard.dismiss());
  const end = () => {
    setFinished(true);
    setIsStreaming(false);
    // The Share tab goes by the customer's record, and would offer to continue the show.
    finish({ data: liveId, showErrorNotification: true, onSuccess: () => fetchUser() });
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
