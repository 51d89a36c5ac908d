import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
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
  /** Finds the amount. */
  testID?: string;
  /** Follows the label. */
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

const styles = StyleSheet.create({
  row: { minHeight: 26, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
  amount: { marginLeft: 'auto' },
});
