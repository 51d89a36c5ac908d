import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOpenCreditsTerms } from '@/hooks/credits/useOpenCreditsTerms';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { LoaderContext } from '@/ui/ShimmerLoader/loaderContext';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';

type Props = {
  label: string;
  sublabel?: string;
  /** Dollars; with `noFormat`, a text that shows as it is. */
  amount?: number | string | null;
  noFormat?: boolean;
  green?: boolean;
  highlighted?: boolean;
  /** On the amount, not on the row. */
  testID?: string;
  /** Stands after the label. */
  children?: ReactNode;
};

/** One line of a price summary. Inside a `ShimmerLoader` that is loading it is a bar. */
export function SummaryRow({
  label,
  sublabel,
  amount,
  noFormat,
  green,
  highlighted,
  testID,
  children,
}: Props) {
  const { isLoading } = useContext(LoaderContext);
  const strong = useTheme(COLORS.black, COLORS.white);
  const plain = useTheme(COLORS.grey6, COLORS.grey5);
  const color = green ? COLORS.lightGreen : highlighted ? strong : plain;
  const Text = green || highlighted ? SemiBoldText : RegularText;
  if (isLoading) {
    return (
      <View style={styles.row}>
        <LoaderPlaceholder height={12} borderRadius={6} marginBottom={0} />
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <Text fontSize={13} color={color} style={styles.label}>
        {label}
        {sublabel && <Text fontSize={10} color={color}>{` ${sublabel}`}</Text>}
      </Text>
      {children}
      <Text testID={testID} fontSize={13} color={color} style={styles.amount}>
        {noFormat ? amount : formatAmount(amount)}
      </Text>
    </View>
  );
}

type Prices = {
  total: number;
  taxValue?: number;
  grandTotal: number;
  discountPercent: number | string;
  /** Negative. */
  discountAmount: number;
};

const InfoMark = () => <Icon name="infoBold" size={8} color={COLORS.lightGreen} />;

/** The rows from the items' value down to the discount. */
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
  row: { minHeight: 26, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
  amount: { marginLeft: 'auto' },
});
