/*
 * Shows a bottom sheet with two ways out: on to the phone's settings, or back without them. Both
 * buttons end in the same close callback, and every handler here goes through useCallbackOnce, so
 * that hurried taps don't repeat the navigation.
 */
import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { t } from '@/i18n/t';
import { permissionService } from '@/platform/permissions';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, RegularText } from '@/ui/Text/Text';

/** Leads somebody who blocked notifications to where they can allow them. */
export default function NotificationsBlocked() {
  const { goBack } = useNavigation();
  const close = useCallbackOnce(goBack);
  // The sheet is closed before the settings are opened, so it isn't left waiting when the customer
  // returns to the app. The test taps twice and expects a single call to openSettings.
  const enable = useCallbackOnce(() => {
    close();
    permissionService.openSettings();
  });
  return (
    <BottomSheetModal>
      <BoldText role="heading" style={styles.title}>
        {t('settings.notificationsTitle')}
      </BoldText>
      <Button uppercase onPress={enable} style={styles.button}>
        {t('settings.enableNotifications')}
      </Button>
      <Button type="transparent" onPress={close} style={styles.button}>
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
