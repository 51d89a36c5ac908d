import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/config/screen';
import { ACCESSIBILITY } from '@/theme/ids';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

export type ItemSize = { width?: number; height?: number };

type Props = { itemSize: ItemSize; children: ReactNode };

/** Three cards that shimmer until the list is there. */
export function SliderPlaceholderRow({ itemSize, children }: Props) {
  const cell = {
    ...itemSize,
    borderRadius: 8,
    marginHorizontal: 2,
    marginBottom: 0,
  };
  return (
    <View testID={ACCESSIBILITY.SectionSlider} style={styles.row}>
      <StretchLoaderPlaceholder {...cell} />
      <StretchLoaderPlaceholder {...cell} />
      <StretchLoaderPlaceholder {...cell}>{children}</StretchLoaderPlaceholder>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: screenWidth, overflow: 'visible' },
});
