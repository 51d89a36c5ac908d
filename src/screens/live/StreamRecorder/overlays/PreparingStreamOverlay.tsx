import { StyleSheet } from 'react-native';
import { HostOverlay } from '@/components/live/overlay/HostOverlay';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Loader } from '@/ui/Loader/Loader';
import { useHasWaited } from '../useHasWaited';

const CLOSE_AFTER = 5000;
const RECONNECT_AFTER = 15_000;

/** While the show has no channel. The longer that takes, the more the host is offered. */
export function PreparingStreamOverlay({ liveId }: { liveId: string }) {
  const { topInset, bottomInset } = useLayout();
  const { goBack } = useNavigation();
  const fetch = useAction(live.creators.fetch);
  const isLoading = !!useSelectorFor(live.selectors.selectItemLoading, liveId);
  const canClose = useHasWaited(CLOSE_AFTER);
  const canReconnect = useHasWaited(RECONNECT_AFTER);
  const fetchShow = () => fetch({ data: liveId });
  useOnChange(canClose, fetchShow);
  return (
    <HostOverlay
      liveId={liveId}
      title={t('stream.preparingStream')}
      detail={<Loader color={COLORS.white} />}
    >
      {canClose && (
        <IconButton
          Icon={CloseIcon}
          iconSize={18}
          fill={COLORS.white}
          accessibilityLabel={t('liveControls.close')}
          onPress={goBack}
          style={[styles.close, { top: topInset + 20 }]}
        />
      )}
      {canReconnect && (
        <Button
          size="large"
          isLoading={isLoading}
          onPress={fetchShow}
          style={[styles.reconnect, { marginBottom: bottomInset + 20 }]}
        >
          {t('stream.reconnect')}
        </Button>
      )}
    </HostOverlay>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', right: 20 },
  reconnect: { alignSelf: 'center', width: 200 },
});
