import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { OrderSummaryTotals } from '@/components/orders/OrderTotals/OrderSummaryTotals';
import { SummaryTabs } from '@/components/orders/SummaryTabs';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { SUMMARY_LIST_TYPES, type SummaryListType } from '@/state/orders/summaryLists';
import { BackButton } from '@/ui/BackButton/BackButton';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { OrderSummaryItemTile } from './OrderSummaryItemTile';

const renderTile = ({ item }: { item: string }) => <OrderSummaryItemTile closetId={item} />;

/** What is kept of an order that the app already holds, and what goes back. */
export default function OrderSummaryScreen() {
  const [listType, setListType] = useState<SummaryListType>(SUMMARY_LIST_TYPES.KEEPING);
  const orderID = useOrderSelector(order.selectors.selectOrderMivoId);
  const ids = useOrderSelector((state, id) =>
    order.selectors.selectListedItems(state, id, listType),
  );

  const showList = (type: SummaryListType) => {
    LayoutAnimation.easeInEaseOut();
    setListType(type);
  };

  return (
    <ScreenHeader title={`${t('orders.summary')} ${orderID}`} headerLeft={BackButton} noBorder>
      <SummaryTabs listType={listType} setListType={showList} />
      <List data={ids} numColumns={3} keyExtractor={String} renderItem={renderTile} />
      <OrderSummaryTotals />
    </ScreenHeader>
  );
}
