import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Config } from '@/config/build';
import { MODAL_ANIMATION_DURATION } from '@/config/layout';
import { trackSignOut } from '@/hooks/account/session/tracking';
import { useLogout } from '@/hooks/account/session/useLogout';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigation } from '@/hooks/core/navigation';
import { usePreload } from '@/hooks/core/preload';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useGiftCardTracking } from '@/hooks/credits/useGiftCardTracking';
import {
  requestNotifications,
  useNotificationStatus,
} from '@/hooks/messages/notificationPermission';
import { useNotification } from '@/hooks/shell/notices';
import { trackPrivacySwitched } from '@/hooks/shell/tracking';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { permissionService } from '@/platform/permissions';
import { blocked, denied, granted } from '@/platform/permissions/types';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { ToggleSwitch } from '@/ui/ToggleSwitch/ToggleSwitch';
import { ProfileMenuItem } from './ProfileMenuItem';

function PrivateAccountSwitch() {
  const save = useUpdateMe();
  const isPublic = useAppSelector(auth.selectors.selectIsPublic);
  // The customer's choice, until the server answers. After a refusal the stored value shows again.
  const [saving, setSaving] = useState<boolean>();
  const isPrivate = saving ?? !isPublic;

  const toggle = useDebounceCallback(async () => {
    const change = { isPublic: isPrivate };
    setSaving(!isPrivate);
    trackPrivacySwitched(change);
    await save(change);
    setSaving(undefined);
  }, [isPrivate]);

  const title = t('settings.privateAccount');
  return (
    <ProfileMenuItem
      title={title}
      icon="menuLock"
      iconColor={useTheme(COLORS.grey6, COLORS.white)}
      onPress={toggle}
      testID={ACCESSIBILITY.ProfilePrivacy}
      right={<ToggleSwitch value={isPrivate} onValueChange={toggle} accessibilityLabel={title} />}
    />
  );
}

/** The key of the notice that follows a share, by the activity that iOS reports. */
const getSharingSuccessText = (activityType?: string) => {
  switch (activityType) {
    case 'com.apple.UIKit.activity.CopyToPasteboard':
      return 'shareModal.linkCopied';
    case 'com.apple.CloudDocsUI.AddToiCloudDrive':
    case 'com.apple.DocumentManagerUICore.SaveToFiles':
      return 'shareModal.linkSaved';
    default:
      return 'shareModal.linkShared';
  }
};

/** The menu of the customer's account. */
export default function MyProfileMenu() {
  const { navigate } = useNavigation();
  const close = useCloseScreen();
  usePreload(['GiftCard', 'WebView']);

  const { trackGiftTapped } = useGiftCardTracking();
  const openGiftCard = () => {
    navigate('GiftCard');
    trackGiftTapped();
  };

  const privacyPage = useTheme('privacy-static', 'privacy-static-dark');
  const openPage = (uri: string) => navigate('WebView', { source: { uri } });

  const { show } = useNotification();
  const shareWithDialog = useShareWithDialog();
  const message = useAppSelector(auth.selectors.selectShareMessage) ?? '';
  const shareProfile = () =>
    shareWithDialog({
      message,
      onSuccess: channel => show({ title: t(getSharingSuccessText(channel)) }),
    });

  const notificationStatus = useNotificationStatus(false);
  const enableNotifications = () => {
    if (notificationStatus === blocked) {
      permissionService.openSettings();
    } else if (notificationStatus === denied && close()) {
      setTimeout(requestNotifications, MODAL_ANIMATION_DURATION);
    }
  };

  const logout = useLogout();
  const signOut = () => {
    if (close()) {
      logout();
      trackSignOut();
    }
  };

  return (
    <BottomSheetModal style={styles.sheet}>
      <PrivateAccountSwitch />
      <ProfileMenuItem title={t('settings.redeemGiftCard')} icon="gift" onPress={openGiftCard} />
      <ProfileMenuItem
        title={t('settings.privacy')}
        icon="menuLock"
        onPress={() => openPage(`${Config.web}${privacyPage}?mobile=true`)}
      />
      <ProfileMenuItem
        title={t('settings.support')}
        icon="menuSupport"
        onPress={() => openPage(Config.webHelp)}
      />
      <ProfileMenuItem
        title={t('settings.shareProfile')}
        icon="shareShare"
        onPress={shareProfile}
      />
      {notificationStatus !== granted && (
        <ProfileMenuItem
          title={t('settings.enableNotifications')}
          icon="notificationBell"
          onPress={enableNotifications}
        />
      )}
      <ProfileMenuItem
        title={t('settings.signOut')}
        icon="menuSignOut"
        onPress={signOut}
        testID={ACCESSIBILITY.ProfileMoreMenuSignout}
      />
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'stretch', paddingTop: 8, paddingHorizontal: 0 },
});
