import { OrderPlaceholder } from '@/components/orders/OrderPlaceholder';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { activeOrders } from '@/state/orders/activeOrders';
import { BackButton } from '@/ui/BackButton/BackButton';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ActiveOrderCard } from './ActiveOrderCard';

const renderCard = ({ item }: { item: string }) => <ActiveOrderCard orderId={item} />;

/** A card for each order that is under way. */
export default function ActiveOrders() {
  const { bottomInset } = useLayout();
  const fetch = useAction(activeOrders.creators.fetch);
  useMountEffect(() => fetch());
  return (
    <ScreenHeader title={t('activeOrders.title')} headerLeft={BackButton}>
      <List
        data={useAppSelector(activeOrders.selectors.selectItems)}
        keyExtractor={String}
        renderItem={renderCard}
        isLoading={useAppSelector(activeOrders.selectors.selectPositiveLoading)}
        Placeholder={OrderPlaceholder}
        placeholderCount={2}
        contentContainerStyle={{ paddingTop: 16, paddingBottom: bottomInset }}
      />
    </ScreenHeader>
  );
}
