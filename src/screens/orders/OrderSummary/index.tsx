import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { OrderSummaryTotals } from '@/components/orders/OrderTotals/OrderSummaryTotals';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { SUMMARY_LIST_TYPES } from '@/state/orders/summaryLists';
import { BackButton } from '@/ui/BackButton/BackButton';
import { LabelTabs } from '@/ui/LabelTabs/LabelTabs';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { OrderSummaryItemTile } from './OrderSummaryItemTile';

type ListType = keyof typeof SUMMARY_LIST_TYPES;

const { KEEPING, RETURNING } = SUMMARY_LIST_TYPES;

const renderTile = ({ item }: { item: string }) => <OrderSummaryItemTile closetId={item} />;

/** What is kept of an order that the app already holds, and what goes back. */
export default function OrderSummaryScreen() {
  const [listType, setListType] = useState<ListType>(KEEPING);
  const orderID = useOrderSelector(order.selectors.selectOrderMivoId);
  const kept = useOrderSelector(order.selectors.selectKeptItems);
  const returned = useOrderSelector(order.selectors.selectReturnedItems);

  const toTab = (type: ListType, label: string) => ({
    label,
    active: type === listType,
    onPress: () => {
      LayoutAnimation.easeInEaseOut();
      setListType(type);
    },
  });

  return (
    <ScreenHeader title={`${t('orders.summary')} ${orderID}`} headerLeft={BackButton} noBorder>
      <LabelTabs
        items={[
          toTab(KEEPING, t('summary.keeping', { count: kept.length })),
          toTab(RETURNING, t('summary.returning', { count: returned.length })),
        ]}
      />
      <List
        data={listType === RETURNING ? returned : kept}
        numColumns={3}
        keyExtractor={String}
        renderItem={renderTile}
      />
      <OrderSummaryTotals />
    </ScreenHeader>
  );
}
