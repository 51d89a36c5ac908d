import type { ComponentProps, ComponentType } from 'react';
import { View } from 'react-native';
import { ACCESSIBILITY } from '@/theme/ids';
import { LazyHorizontalList } from '@/ui/LazyHorizontalList/LazyHorizontalList';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import {
  DiscoverSectionHeader,
  SECTION_HEADER_HEIGHT_WITH_MARGIN,
  type SectionHeaderProps,
} from './DiscoverSectionHeader';

type Props = ComponentProps<typeof LazyHorizontalList> & {
  itemSize: { width: number; height: number };
  label?: string;
  /** Opens the whole list. */
  onPress?: () => void;
  isLoading?: boolean;
  SectionHeader?: ComponentType<SectionHeaderProps>;
};

/** A titled row of equal tiles. Its height is fixed, so nothing moves when the items arrive. */
export function SliderSection({
  label,
  onPress,
  isLoading = false,
  SectionHeader = DiscoverSectionHeader,
  ...row
}: Props) {
  const height = row.itemSize.height + SECTION_HEADER_HEIGHT_WITH_MARGIN;
  return (
    <View testID={isLoading ? undefined : ACCESSIBILITY.SectionContainer} style={{ width: '100%' }}>
      <ShimmerLoader
        isLoading={isLoading}
        style={{ height, alignItems: 'stretch', overflow: 'hidden' }}
      >
        <SectionHeader title={label} onPressMore={onPress} isLoading={isLoading} />
        <LazyHorizontalList {...row} />
      </ShimmerLoader>
    </View>
  );
}
