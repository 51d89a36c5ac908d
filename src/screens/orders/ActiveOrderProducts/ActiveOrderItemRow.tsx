/*
 * Draws one item of an order as a row: picture, description with brand and price, and the size and
 * quantity at the side. The row is given nothing but an id and looks up each value in the store by
 * it. With `memo`, a re-render of the parent leaves it alone while the id is the same, yet changes
 * in the store still reach it through its own selectors.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { closetItem } from '@/state/orders/closetItem';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

const of = closetItem.selectors;

export const ActiveOrderItemRow = memo(function ActiveOrderItemRow({
  closetId,
}: {
  /**
   * Must name an item in the closet items' state, as all the selectors below are called with it.
   */
  closetId: string;
}) {
  // The selector hooks are called right inside the JSX below, so none of them may become
  // conditional.
  const styles = useStyles();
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
        <SemiBoldText>{useSelectorFor(of.selectPrice, closetId)}</SemiBoldText>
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
 * A value that is still undefined renders as nothing, leaving the label alone. The label is
 * printed as given, which is why the size's colon is added by the caller.
 */
function Fact({ label, value }: { label: string; value?: string | number }) {
  return (
    <SemiBoldText numberOfLines={1} fontSize={10} color={COLORS.grey6}>
      {label} <SemiBoldText fontSize={10}>{value}</SemiBoldText>
    </SemiBoldText>
  );
}

/**
 * `facts` has a fixed width and `info` takes the rest, so long names are cut to one line instead
 * of pushing the facts out.
 */
const useStyles = createStyles({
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
