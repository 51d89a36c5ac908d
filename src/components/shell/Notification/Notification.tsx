import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { IS_IOS } from '@/config/build';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { Animated } from '@/platform/animated';
import { notifications } from '@/state/shell/notifications';
import { ACCESSIBILITY } from '@/theme/ids';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';
import { Toast } from './Toast';
import { useToast } from './useToast';

const { selectors, creators } = notifications;

/** Shows the notices of the whole app. It stands once, over everything else. */
export function Notification() {
  const next = useAppSelector(selectors.selectNewNotification);
  const clean = useAction(creators.clean);
  const { notice, opacity, show, dismiss } = useToast();
  useEffect(() => {
    if (next) {
      show(next);
      clean(next);
    }
  }, [next, show, clean]);

  const { topInset } = useLayout();
  if (!notice) {
    return null;
  }
  const { onPress, onNotificationPress } = notice;
  const withDismissal = (run?: () => void) => () => {
    dismiss();
    run?.();
  };
  const top = IS_IOS ? topInset + 48 : Math.max(topInset + 8, 32);
  return (
    <WindowPortal>
      <Animated.View testID={ACCESSIBILITY.SnackBar} style={[styles.place, { top, opacity }]}>
        <Toast
          notice={notice}
          onClose={withDismissal(onPress)}
          onPress={onNotificationPress && withDismissal(onNotificationPress)}
        />
      </Animated.View>
    </WindowPortal>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, marginHorizontal: 10 },
});
