import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/social/Avatar/Avatar';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useInviteTracking } from '@/hooks/credits/useInviteTracking';
import { useWizardGateAction } from '@/hooks/onboarding/useWizardGateAction';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { SHIPPING_GATE_STEPS } from '@/state/account/wizardSteps';
import { badge } from '@/state/messages/badge';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { app } from '@/state/shell/app';
import { DARK_MODE_LABELS } from '@/theme/darkMode';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { MenuRow, type MenuRowProps, type RowIconProps } from '@/ui/MenuRow/MenuRow';
import { RegularText } from '@/ui/Text/Text';

function Chevron({ fill }: RowIconProps) {
  return <Icon name="chevronRight2" size={20} color={fill} />;
}

function SettingsRow(row: MenuRowProps) {
  return <MenuRow RightComponent={Chevron} {...row} style={styles.row} />;
}

export function SettingsRows() {
  const { navigate } = useNavigation();
  const invite = useInviteTracking();
  const unreadMessages = useAppSelector(badge.selectors.selectBadgeNumber);
  const unreadNotifications = useAppSelector(notificationCenter.selectors.selectUnreadCount);
  const openShipping = useWizardGateAction(
    () => navigate('Shipping'),
    SHIPPING_GATE_STEPS,
    t('wizardGate.titleShipping'),
  );
  return (
    <View style={styles.rows}>
      <SettingsRow
        text={t('settings.myProfile')}
        LeftComponent={MyAvatar}
        onPress={() => navigate('Profile')}
        testID={ACCESSIBILITY.ProfileMyProfile}
      />
      <SettingsRow
        text={t('settings.inviteContacts')}
        LeftComponent={InviteIcon}
        onPress={() => {
          navigate('Invite');
          invite.trackTapped();
        }}
        testID={ACCESSIBILITY.ProfileInvite}
      />
      <SettingsRow
        text={t('settings.liveChat')}
        LeftComponent={ChatIcon}
        badgeNumber={unreadMessages}
        onPress={() => navigate('Chat')}
        testID={ACCESSIBILITY.ProfileLiveChat}
      />
      <SettingsRow
        text={t('settings.payment')}
        LeftComponent={CardIcon}
        onPress={() => navigate('PaymentInformation', { context: TRACKING_CONTEXT.MORE })}
        testID={TEST_IDS.paymentListItem}
      />
      <SettingsRow
        text={t('settings.notificationCenter')}
        LeftComponent={BellIcon}
        badgeNumber={unreadNotifications}
        onPress={() => navigate('NotificationCenter')}
        testID={ACCESSIBILITY.ProfileNotificationCenter}
      />
      <SettingsRow
        text={t('settings.shipping')}
        LeftComponent={ShippingIcon}
        onPress={openShipping}
        testID={ACCESSIBILITY.ProfileShipping}
      />
      <SettingsRow
        text={t('settings.darkMode')}
        LeftComponent={MoonIcon}
        RightComponent={DarkModeChoice}
        onPress={() => navigate('DarkMode')}
      />
    </View>
  );
}

function MyAvatar() {
  const url = useAppSelector(auth.selectors.selectImage);
  const blurHash = useAppSelector(auth.selectors.selectBlurHash);
  return (
    <View aria-hidden>
      <Avatar tiny size={24} url={url} blurHash={blurHash} />
    </View>
  );
}

function DarkModeChoice({ fill }: RowIconProps) {
  const choice = useAppSelector(app.selectors.selectDarkMode);
  return (
    <View style={styles.choice}>
      <RegularText color={fill}>{DARK_MODE_LABELS[choice]}</RegularText>
      <Chevron fill={fill} />
    </View>
  );
}

const InviteIcon = ({ fill }: RowIconProps) => <Icon name="menuInvite" size={24} color={fill} />;
const ChatIcon = ({ fill }: RowIconProps) => <Icon name="menuChat" size={24} color={fill} />;
const CardIcon = ({ fill }: RowIconProps) => <Icon name="menuCard" size={24} color={fill} />;
const MoonIcon = ({ fill }: RowIconProps) => <Icon name="moon" size={24} color={fill} />;
const BellIcon = ({ fill }: RowIconProps) => (
  <Icon name="notificationBell" size={24} color={fill} />
);
const ShippingIcon = ({ fill }: RowIconProps) => (
  <Icon name="menuShipping" size={24} color={fill} />
);

const styles = StyleSheet.create({
  rows: { marginHorizontal: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  row: { marginBottom: 2 },
});
