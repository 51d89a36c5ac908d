import { useCallback } from 'react';
import { TILE_RADIUS } from '@/config/tiles';
import { useLayout } from '@/hooks/core/layout';
import { List, type ListProps } from '@/ui/List/List';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

const GAP = 8;

type Props = Pick<
  ListProps<string>,
  'data' | 'renderItem' | 'isLoading' | 'isLoadingMore' | 'onEndReached' | 'sideInset'
> & { tileHeight: number };

/** Brands, collections or groups of shows, in two columns. */
export function TileGrid({ tileHeight, sideInset = 16, ...list }: Props) {
  const { bottomInset } = useLayout();
  const Placeholder = useCallback(
    () => (
      <StretchLoaderPlaceholder height={tileHeight} borderRadius={TILE_RADIUS} marginBottom={0} />
    ),
    [tileHeight],
  );
  return (
    <List
      {...list}
      keyExtractor={String}
      numColumns={2}
      columnGap={GAP}
      rowGap={GAP}
      sideInset={sideInset}
      Placeholder={Placeholder}
      contentContainerStyle={{ paddingBottom: bottomInset || 16 }}
    />
  );
}
