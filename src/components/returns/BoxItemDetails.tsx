import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { closetItem } from '@/state/orders/closetItem';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { BoldText, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';

type Props = { closetId: string | null; withImage?: boolean; style?: StyleProp<ViewStyle> };

/** What an item of a box is, and what it costs. */
export function BoxItemDetails({ closetId, withImage = false, style }: Props) {
  const styles = useStyles();
  const { brand, description, size, color, imageUrl, price, special_price } =
    useSelectorFor(closetItem.selectors.selectItem, closetId) ?? {};

  if (!price) {
    return (
      <ShimmerLoader isLoading style={[styles.row, style]}>
        <View style={styles.facts}>
          <StretchLoaderPlaceholder height={21} />
          <StretchLoaderPlaceholder height={21} />
        </View>
        <StretchLoaderPlaceholder height={21} width={72} />
      </ShimmerLoader>
    );
  }
  return (
    <View style={[styles.row, style]}>
      {withImage && imageUrl ? (
        <ThumbImage url={imageUrl} resizeMode="cover" style={styles.picture} />
      ) : null}
      <View style={styles.facts}>
        {brand ? <BoldText style={styles.brand}>{brand}</BoldText> : null}
        {description ? (
          <SemiBoldText
            numberOfLines={withImage ? 4 : 2}
            testID={ACCESSIBILITY.FeedbackDescription}
          >
            {description}
          </SemiBoldText>
        ) : null}
        {size && color ? (
          <RegularText
            numberOfLines={1}
            style={styles.variant}
            testID={ACCESSIBILITY.FeedbackSizeColor}
          >
            {size} / {color}
          </RegularText>
        ) : null}
      </View>
      <View style={styles.prices}>
        <SemiBoldText
          style={[styles.price, !!special_price && styles.special]}
          testID={ACCESSIBILITY.FeedbackPrice}
        >
          {formatAmount(special_price || price)}
        </SemiBoldText>
        {special_price ? (
          <RegularText style={styles.former}>{formatAmount(price)}</RegularText>
        ) : null}
      </View>
    </View>
  );
}

const dimmed = setTheme(COLORS.grey6, COLORS.black300);

const useStyles = createStyles({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  picture: { width: '33%', aspectRatio: 0.77, borderRadius: 4, overflow: 'hidden' },
  facts: { flex: 1, gap: 4 },
  brand: { fontSize: 10, letterSpacing: 1.1, textTransform: 'uppercase', color: dimmed },
  variant: { fontSize: 13, textTransform: 'capitalize', color: dimmed },
  prices: { alignItems: 'flex-end' },
  price: { fontSize: 18, color: setTheme(COLORS.ink, COLORS.white) },
  special: { color: COLORS.primary },
  former: { fontSize: 12, textDecorationLine: 'line-through', color: COLORS.darkShadow },
});
