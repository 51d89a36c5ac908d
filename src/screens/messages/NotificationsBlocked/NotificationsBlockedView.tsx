/*
 * Lays out a bottom sheet with a title and two buttons, and reports presses through the callbacks
 * it is given. It holds no state and neither navigates nor touches permissions itself.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, RegularText } from '@/ui/Text/Text';

/**
 * Both callbacks are required. The view doesn't guard against repeated presses, so a caller that
 * needs single use has to wrap them.
 */
type Props = { onEnable: () => void; onLater: () => void };

export function NotificationsBlockedView({ onEnable, onLater }: Props) {
  return (
    <BottomSheetModal>
      <BoldText role="heading" style={styles.title}>
        {t('settings.notificationsTitle')}
      </BoldText>
      <Button uppercase onPress={onEnable} style={styles.button}>
        {t('settings.enableNotifications')}
      </Button>
      <Button type="transparent" onPress={onLater} style={styles.button}>
        <RegularText>{t('appReview.later')}</RegularText>
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: {
    marginHorizontal: 16,
    marginBottom: 16,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
  },
  button: { alignSelf: 'center', width: 256, height: 48, marginTop: 8 },
});
