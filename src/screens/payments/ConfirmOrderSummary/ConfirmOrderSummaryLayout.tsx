import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { TrackedBackButton } from '@/components/catalogue/TrackedBackButton/TrackedBackButton';
import { ClosetCartList } from '@/components/closet/ClosetCartList/ClosetCartList';
import { CartPriceSummary } from '@/components/closet/PriceSummary/CartPriceSummary';
import { KlarnaOrderButton, NativePayOrderButton } from '@/components/payments/PayWithButton';
import { LABEL_TYPE } from '@/hooks/closet/constants';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { closetCart } from '@/state/closet/closetCart';
import { selectPayHandlerName } from '@/state/payments/payment';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { BillingInformation } from './BillingInformation';
import { HeaderConfirmButton, ScrollContext } from './HeaderConfirmButton';
import { usePayContext } from './pay/PayContext';
import { ShippingAddressCarousel } from './ShippingAddressCarousel';
import { SubmittingOverlay } from './SubmittingOverlay';
import { SummaryDivider } from './SummarySectionTitle';

/** The one button for the way in which the cart is paid. */
function OrderButtons() {
  const pay = usePayContext();
  const handlerName = useAppSelector(selectPayHandlerName);
  const props = { onPress: pay[handlerName], isLoading: pay.isLoading };
  switch (handlerName) {
    case 'onApplePayPress':
      return <NativePayOrderButton {...props} />;
    case 'onKlarnaPress':
      return <KlarnaOrderButton {...props} />;
    case 'onCCinstantPress':
    case 'onCCPress':
      return (
        <Button size="large" {...props}>
          {t('orders.confirmOrder')}
        </Button>
      );
  }
}

/** The room that the cart's list keeps above its header. */
const LIST_PADDING = 12;

/** Each section reads the store by itself, so this is drawn once. */
export const ConfirmOrderSummaryLayout = memo(function ConfirmOrderSummaryLayout() {
  const offset = useSharedValue(0);
  const buttonBottom = useSharedValue(0);
  const scroll = useMemo(() => ({ offset, buttonBottom }), []);
  return (
    <ScrollContext value={scroll}>
      <ScreenHeader
        noBorder
        title={t('confirmOrderSummary.title')}
        headerLeft={TrackedBackButton}
        headerRight={HeaderConfirmButton}
      >
        <ClosetCartList
          scrollOffset={offset}
          ListHeaderComponent={<Sections buttonBottom={buttonBottom} />}
        />
      </ScreenHeader>
      <SubmittingOverlay />
    </ScrollContext>
  );
});

function Sections({ buttonBottom }: { buttonBottom: SharedValue<number> }) {
  const styles = useStyles();
  return (
    <>
      {/* Its height tells where the button ends: browsers report no layout for a mere move. */}
      <View
        onLayout={({ nativeEvent }) => buttonBottom.set(LIST_PADDING + nativeEvent.layout.height)}
      >
        <CartPriceSummary style={styles.prices} />
        <ShippingAddressCarousel />
        <BillingInformation />
        <View style={styles.button}>
          <OrderButtons />
        </View>
      </View>
      <RegularText color={COLORS.lightGreen} style={styles.note}>
        {t('virtualCloset.returnsFree')}
      </RegularText>
      <SummaryDivider />
      <CartListTitle />
    </>
  );
}

function CartListTitle() {
  const styles = useStyles();
  const count = useAppSelector(closetCart.selectors.selectItemsLength);
  return count > 0 ? (
    <SemiBoldText role="heading" style={styles.listTitle}>
      {t(`virtualCloset.listTitle-${LABEL_TYPE.CART}`, { count })}
    </SemiBoldText>
  ) : null;
}

const useStyles = createStyles({
  prices: { paddingHorizontal: 16, marginBottom: 16 },
  button: { marginHorizontal: 16 },
  note: { marginTop: 12, marginBottom: 20, fontSize: 12, textAlign: 'center' },
  listTitle: { marginHorizontal: 16, marginTop: 20, marginBottom: 12, fontSize: 13 },
});
