import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { OrderPlaceholder } from '@/components/orders/OrderPlaceholder';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { usePreload } from '@/hooks/core/preload';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { orders } from '@/state/orders/orders';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Divider } from '@/ui/Divider/Divider';
import { IconSection } from '@/ui/IconSection/IconSection';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { EndedOrderRow } from './EndedOrderRow';

const BOX =
  'M100 84l56 22-56 22-56-22zM100 128v58M44 132v32l56 22 56-22v-32M44 106l-18 19 56 22 18-19 18 19 56-22-18-19M44 106L28 88l56-22 16 18 16-18 56 22-16 18';
const DOTS = 'M76 52V28M100 54V14M124 52V28';

const line = {
  fill: 'none',
  stroke: COLORS.primary,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** An open box with nothing in it. */
function OrdersEmptyIcon() {
  return (
    <Svg width={200} height={200} viewBox="0 0 200 200" aria-hidden>
      <Path d={BOX} strokeWidth={2} {...line} />
      <Path d={DOTS} strokeWidth={3.5} strokeDasharray="0.1 9.9" {...line} />
    </Svg>
  );
}

const renderRow = ({ item }: { item: string }) => <EndedOrderRow orderId={item} />;

/** The order history. */
export default function EndedOrders() {
  const { bottomInset } = useLayout();
  const fetch = useAction(orders.creators.fetch);
  const fetchMore = useAction(orders.creators.fetchMore);
  const ids = useAppSelector(orders.selectors.selectItems);
  const isLastPage = useAppSelector(orders.selectors.selectIsLastPage);
  const loading = useAppSelector(orders.selectors.selectLoading);
  const isLoadingMore = useAppSelector(orders.selectors.selectLoadingMore);
  const isUnfetched = useAppSelector(orders.selectors.selectIsUnfetched);

  usePreload(['ActiveOrderProducts']);
  useMountEffect(() => {
    if (!loading) {
      fetch();
    }
  });
  useTryAgain(useAppSelector(orders.selectors.selectHasFailedToLoad), () => fetch());
  const fetchNextPage = () => {
    if (!isLastPage && !loading) {
      fetchMore({ data: { last: ids.at(-1) } });
    }
  };

  return (
    <ScreenHeader title={t('orders.mivoOrdersHistory')} headerLeft={BackButton}>
      <List
        testID="endedOrders"
        data={ids}
        keyExtractor={String}
        renderItem={renderRow}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={EndedOrdersEmpty}
        isLoading={isUnfetched || !!loading}
        isLoadingMore={isLoadingMore}
        Placeholder={OrderPlaceholder}
        placeholderCount={9}
        onEndReached={fetchNextPage}
        contentContainerStyle={{ paddingBottom: bottomInset }}
      />
    </ScreenHeader>
  );
}

function EndedOrdersEmpty() {
  return (
    <IconSection
      Icon={OrdersEmptyIcon}
      title={t('orders.noOrdersYet')}
      info={t('orders.yourOrdersHistory')}
      style={styles.empty}
    />
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center' },
});
