import { StyleSheet, View } from 'react-native';
import { useOpenCreditsTerms } from '@/hooks/credits/useOpenCreditsTerms';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { SummaryRow } from './SummaryRow';

type Prices = {
  total: number;
  taxValue?: number;
  grandTotal: number;
  discountPercent: number | string;
  /** Negative. */
  discountAmount: number;
};

const InfoMark = () => <Icon name="infoBold" size={8} color={COLORS.lightGreen} />;

/** From the items' value down to the discount. */
export function PriceRows({
  total,
  taxValue,
  grandTotal,
  discountPercent,
  discountAmount,
}: Prices) {
  const openTerms = useOpenCreditsTerms(TRACKING_CONTEXT.INFO_ICON);
  return (
    <>
      <SummaryRow label={t('confirmOrderSummary.totalValue')} amount={total} />
      <SummaryRow label={t('orders.shipping')} amount={t('orders.shippingCost')} noFormat />
      {!!taxValue && <SummaryRow label={t('confirmOrderSummary.taxes')} amount={taxValue} />}
      <SummaryRow
        label={t('orders.total')}
        amount={grandTotal}
        testID={ACCESSIBILITY.SummaryGrandTotal}
      />
      <SummaryRow
        label={t('orders.rewardsDiscount', { percentage: discountPercent })}
        amount={discountAmount}
        green
      >
        <IconButton
          Icon={InfoMark}
          accessibilityLabel={t('virtualCloset.aboutRewards')}
          onPress={openTerms}
          style={styles.info}
        />
      </SummaryRow>
    </>
  );
}

/** What is left to pay. */
export function SubtotalRow({ amount }: { amount: number }) {
  return (
    <View style={styles.subtotal}>
      <SummaryRow
        label={t('orders.subTotal')}
        amount={amount}
        testID={ACCESSIBILITY.SummaryGrandTotal}
        highlighted
      />
    </View>
  );
}

const styles = StyleSheet.create({
  info: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.lightGreen,
  },
  subtotal: {
    height: 52,
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.lightGreen,
  },
});
