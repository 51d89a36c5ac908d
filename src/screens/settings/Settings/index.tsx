import { ScrollView } from 'react-native';
import { OrdersHeaderButton } from '@/components/credits/OrdersHeaderButton/OrdersHeaderButton';
import { ProfileMenuButton } from '@/components/social/ProfileHeader/ProfileMenuButton';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { usePreload } from '@/hooks/core/preload';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { AppInfoLine } from './AppInfoLine';
import { FeedPreferenceSwitch } from './FeedPreferenceSwitch';
import { SettingsRows } from './SettingsRows';

const OrdersButton = () => <OrdersHeaderButton context={TRACKING_CONTEXT.MENU} />;

/** The Profile tab: the way to all that belongs to the customer's account. */
export default function Settings() {
  const { bottomInset } = useLayout();
  usePreload([
    'EndedOrders',
    'Profile',
    'Invite',
    'Chat',
    'PaymentInformation',
    'AddAddress',
    'NotificationCenter',
    'DarkMode',
  ]);
  const fetchUser = useAction(auth.creators.fetch);
  useMountEffect(() => fetchUser());

  return (
    <ScreenHeader
      noBorder
      title={t('settings.title')}
      headerLeft={ProfileMenuButton}
      headerRight={OrdersButton}
    >
      <ScrollView
        contentContainerStyle={{ paddingTop: 24, paddingBottom: TAB_BAR_HEIGHT + bottomInset }}
      >
        <FeedPreferenceSwitch />
        <SettingsRows />
        <AppInfoLine />
      </ScrollView>
    </ScreenHeader>
  );
}
