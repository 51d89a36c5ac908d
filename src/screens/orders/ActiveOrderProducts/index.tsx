/*
 * Shows one order's items and totals on a scrolling screen. The order's id comes from the
 * navigation parameter and is used to fetch the order into the store; what is drawn is then read
 * back through selectors. The screen passes bare item ids to the rows, and each row selects its
 * own details. Until the order is known, the header and totals stand without a count of items.
 */
import { memo } from 'react';
import { ScrollView, View } from 'react-native';
import { OrderSummaryTotals } from '@/components/orders/OrderSummaryTotals';
import { dividerHeight } from '@/config/screen';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { closetItem } from '@/state/orders/closetItem';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';
import { order } from '@/state/orders/order';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

const of = closetItem.selectors;

/**
 * Memoized on the id alone, so a re-render of the screen doesn't redraw the rows, while each still
 * follows its item in the store.
 */
const ActiveOrderItemRow = memo(function ActiveOrderItemRow({ closetId }: { closetId: string }) {
  const styles = useStyles();
  const price = useSelectorFor(of.selectPrice, closetId);
  // Wins over the normal price when there is one: with a price of 30 and a special price of 20 the
  // row shows 20, and with none it shows 30. The old price is not shown beside it.
  const specialPrice = useSelectorFor(of.selectSpecialPrice, closetId);
  return (
    <View accessible style={styles.row}>
      <RemoteImage
        url={useSelectorFor(of.selectImage, closetId)}
        blurHash={useSelectorFor(of.selectBlurHash, closetId)}
        style={styles.picture}
      />
      <View style={styles.info}>
        <SemiBoldText numberOfLines={1} testID={ACCESSIBILITY.ClosetItemName}>
          {useSelectorFor(of.selectDescription, closetId)}
        </SemiBoldText>
        <RegularText
          numberOfLines={1}
          fontSize={12}
          color={COLORS.grey5}
          testID={ACCESSIBILITY.ClosetItemBrand}
        >
          {useSelectorFor(of.selectBrand, closetId)}
        </RegularText>
        <SemiBoldText>{specialPrice || price}</SemiBoldText>
      </View>
      <View style={styles.facts}>
        <Fact label={`${t('feedback.size')}:`} value={useSelectorFor(of.selectSize, closetId)} />
        <Fact
          label={t('virtualCloset.quantity')}
          value={useSelectorFor(of.selectQuantity, closetId)}
        />
      </View>
    </View>
  );
});

/**
 * The label is printed as given, so its colon is up to the caller. An undefined value leaves the
 * label alone.
 */
function Fact({ label, value }: { label: string; value?: string | number }) {
  return (
    <SemiBoldText numberOfLines={1} fontSize={10} color={COLORS.grey6}>
      {label} <SemiBoldText fontSize={10}>{value}</SemiBoldText>
    </SemiBoldText>
  );
}

/** The items of an order, ended or not, and its totals. A box holds too few to need a list. */
export default function ActiveOrderProducts() {
  const styles = useStyles();
  // The id that the fetch is made with. `orderID` below is a different value, read from the order
  // in the store and used for the title.
  const orderId = useNavigationParam('ActiveOrderProducts', ORDER_ID_NAVIGATION_PARAM) ?? '';
  const orderID = useOrderSelector(order.selectors.selectOrderMivoId);
  const ids = useOrderSelector(order.selectors.selectItems);
  // Tells an order that hasn't arrived from one without items: the count is left blank rather than
  // shown as zero.
  const isKnown = !!useOrderSelector(order.selectors.selectItem);
  // Hides the global `fetch` within this component: calling it dispatches the order's store
  // action.
  const fetch = useAction(order.creators.fetch);
  const hasFailed = useOrderSelector(order.selectors.selectItemHasFailedToLoad);
  // The failure flag is handed over with the request, so loading and its failure are dealt with in
  // `useLoad` and not on this screen.
  useLoad(() => fetch({ data: { orderId } }), [], hasFailed);
  return (
    <ScreenHeader title={t('activeOrders.currentOrder', { orderID })} headerLeft={BackButton}>
      <ScrollView contentContainerStyle={styles.content}>
        <SemiBoldText fontSize={12} color={COLORS.grey5} style={styles.count}>
          {isKnown && t('orders.itemsInActiveOrderCount', { count: ids.length })}
        </SemiBoldText>
        <View style={styles.rows}>
          {ids.map(id => (
            <ActiveOrderItemRow key={id} closetId={id} />
          ))}
        </View>
        <OrderSummaryTotals />
      </ScrollView>
    </ScreenHeader>
  );
}

/**
 * `content` and `rows` both grow, so a short order fills the screen with its totals at the bottom,
 * and a long one scrolls. The divider between rows is no element of its own: it is the gap of
 * `dividerHeight`, through which the background shows.
 */
const useStyles = createStyles({
  content: { flexGrow: 1 },
  count: { padding: 16 },
  rows: { flexGrow: 1, gap: dividerHeight },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingLeft: 16,
    backgroundColor: setTheme(COLORS.grey33, COLORS.containerBackground),
  },
  picture: { width: 80, height: 80, borderRadius: 4 },
  info: { flex: 1, justifyContent: 'center', gap: 4 },
  facts: { width: 88, alignItems: 'center', justifyContent: 'center', gap: 8 },
});
