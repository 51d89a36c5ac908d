/*
 * Supplies the image and the text lines of an item's row, so that rows share one set of sizes and
 * margins.
 */
import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { RoundImage } from '@/ui/RemoteImage/RoundImage';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

/**
 * Missing values are allowed: a text part then renders an empty line of text.
 */
type Text = string | null | undefined;

export function TagItemImage({ imageUrl, blurHash }: { imageUrl: Text; blurHash: Text }) {
  return (
    <RoundImage url={imageUrl} blurHash={blurHash} size={60} borderWidth={0} style={styles.image} />
  );
}

export function TagItemBrand({ brand }: { brand: Text }) {
  return (
    <SemiBoldText fontSize={10} color={COLORS.grey6} numberOfLines={1} style={styles.brand}>
      {brand}
    </SemiBoldText>
  );
}

/**
 * The name keeps to one line, and a longer one is cut. The right margin of 25 keeps its end off
 * the row's edge.
 */
export function TagItemName({ name }: { name: Text }) {
  return (
    <SemiBoldText numberOfLines={1} style={styles.name}>
      {name}
    </SemiBoldText>
  );
}

/**
 * Shows `options` as it comes, with no formatting and no limit on lines.
 */
export function TagItemPrice({ options }: { options: Text }) {
  return (
    <RegularText color={COLORS.grey6} style={styles.price}>
      {options}
    </RegularText>
  );
}

const styles = StyleSheet.create({
  image: { alignSelf: 'flex-end' },
  brand: { marginBottom: 2, textTransform: 'uppercase' },
  name: { marginBottom: 5, marginRight: 25 },
  price: { marginBottom: 5 },
});
