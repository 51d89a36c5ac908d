import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { FeedPreference } from '@/api/records/posts';
import { OrdersHeaderButton } from '@/components/credits/OrdersHeaderButton/OrdersHeaderButton';
import { ProfileMenuButton } from '@/components/social/ProfileHeader/ProfileMenuButton';
import { Config, IS_PROD_BUILD } from '@/config/build';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { usePreload } from '@/hooks/core/preload';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { BUILD_NUMBER, VERSION } from '@/platform/device';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { logger } from '@/platform/logger';
import { auth } from '@/state/account/auth';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import type { Option } from '@/ui/OptionChooser/OptionChooser';
import { OptionChooser } from '@/ui/OptionChooser/OptionChooser';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { SettingsRows } from './SettingsRows';

const FEEDS: readonly Option<FeedPreference>[] = [
  { label: t('settings.forWomen'), icon: 'sexWomen', value: 'for-women' },
  { label: t('settings.forMen'), icon: 'sexMen', value: 'for-men' },
];

function FeedPreferenceSwitch() {
  const save = useUpdateMe(t('editProfile.updateSuccess'));
  const selected = useAppSelector(auth.selectors.selectFeedPreference);
  const choose = (feedPreference: FeedPreference) => {
    if (feedPreference !== selected) {
      save({ feedPreference });
    }
  };

  return (
    <View style={styles.feed}>
      <SemiBoldText fontSize={12} style={styles.heading}>
        {t('settings.showMeClothesFor')}
      </SemiBoldText>
      <OptionChooser
        accessibilityLabel={t('settings.showMeClothesFor')}
        options={FEEDS}
        selected={selected}
        onChangeOption={choose}
      />
    </View>
  );
}

const TAPS_PER_REPORT = 5;
const HOLD_FOR_LOGS = 5000;

const shareLogs = () => logger.share().catch(() => {});

/** Names the build. For support: every fifth tap sends a test report, a long press shares the log. */
function AppInfoLine() {
  const player = useAppSelector(auth.selectors.selectIsCustomPlayerEnabled) ? 'C' : '';
  const update = useAppSelector(app.selectors.selectCodePushLabel) ?? '';
  const environment = IS_PROD_BUILD ? '' : Config.CONFIG_NAME;

  const taps = useRef(0);
  const countTap = () => {
    taps.current += 1;
    if (taps.current % TAPS_PER_REPORT === 0) {
      captureException(new AppError('sentry test', 'test'));
    }
  };

  return (
    <Pressable
      role="button"
      onPress={countTap}
      onLongPress={shareLogs}
      delayLongPress={HOLD_FOR_LOGS}
      style={styles.appInfo}
    >
      <RegularText fontSize={10} color={COLORS.grey16}>
        {`${environment} v${VERSION} ${player} (${BUILD_NUMBER}) ${update} `}
      </RegularText>
    </Pressable>
  );
}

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

const styles = StyleSheet.create({
  feed: { marginBottom: 24 },
  heading: { marginBottom: 16, textAlign: 'center', textTransform: 'uppercase' },
  appInfo: { alignSelf: 'flex-end', paddingHorizontal: 16, paddingVertical: 8 },
});
