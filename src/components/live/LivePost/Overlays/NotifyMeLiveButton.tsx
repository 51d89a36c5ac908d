import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnimatedButton } from '@/components/closet/AnimatedButton/AnimatedButton';
import { useAnimatedButton } from '@/components/closet/AnimatedButton/useAnimatedButton';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import { notifyMeLive } from '@/state/live/notifyMeLive';
import type { OverlayProps } from './CoverOverlay';

/** Whoever says "not now" is registered all the same: they may allow notifications later. */
const askForNotifications = async () => {
  const status = await permissionService.check('notifications');
  if (status !== 'denied') {
    return status;
  }
  return (await permissionService.request('notifications')) === 'blocked' ? 'blocked' : 'granted';
};

const OneTry = ({ liveId, onError }: OverlayProps & { onError: () => void }) => {
  const { navigate } = useNavigation();
  const { show } = useNotification();
  const register = useAction(notifyMeLive.creators.fetch);
  const { startAnimation, ...motion } = useAnimatedButton();
  const [disabled, setDisabled] = useState(false);
  const isAsking = useRef(false);

  const press = async () => {
    if (isAsking.current) {
      return;
    }
    isAsking.current = true;
    try {
      const status = await askForNotifications();
      if (status === 'blocked') {
        navigate('NotificationsBlocked');
      } else if (status === 'granted') {
        setDisabled(true);
        startAnimation(true);
        register({ data: liveId, showErrorNotification: true, onError });
      }
    } catch (error) {
      show({ title: t('defaultError') });
      captureException(error);
    } finally {
      isAsking.current = false;
    }
  };

  return (
    <AnimatedButton
      {...motion}
      label={t('stream.notifyMe')}
      doneLabel={t('stream.gotIt')}
      disabled={disabled}
      onPress={press}
      style={styles.button}
    />
  );
};

/** Asks to be told when the show starts. After a failure a fresh button takes its place. */
export function NotifyMeLiveButton({ liveId }: OverlayProps) {
  const [failures, setFailures] = useState(0);
  return <OneTry key={failures} liveId={liveId} onError={() => setFailures(failures + 1)} />;
}

const styles = StyleSheet.create({
  button: { width: '50%', marginTop: 16, marginBottom: 24 },
});
