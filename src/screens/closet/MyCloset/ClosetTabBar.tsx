import { OrdersHeaderButton } from '@/components/credits/OrdersHeaderButton/OrdersHeaderButton';
import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { TopTabBar, type TopTabBarProps } from '@/ui/Tabs/TopTabBar';

const OrdersButton = () => <OrdersHeaderButton context={TRACKING_CONTEXT.MY_CLOSET} />;

const useClosetTabPress = () => {
  const trackTapped = useTappedEvent();
  return useEvent(({ route }: { route: { name: string } }) =>
    trackTapped(ACTION_NAMES.CLOSET_CATEGORY_TAPPED, { category: route.name }),
  );
};

export function ClosetTabBar(props: TopTabBarProps) {
  return (
    <ScreenHeader title={t('virtualCloset.title')} headerRight={OrdersButton} noBorder>
      <TopTabBar {...props} onTabPress={useClosetTabPress()} />
    </ScreenHeader>
  );
}
