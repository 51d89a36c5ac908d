import { type ComponentType, memo } from 'react';
import { useLayout } from '@/hooks/core/layout';
import type { ListProps } from '@/ui/List/List';

/** The properties of the grid of posts and of that of products. */
type GridProps = Partial<Omit<ListProps<string>, 'ref'>> & {
  arePostsLoading?: boolean;
  isMoreLoading?: boolean;
  bottomInset?: number;
};

export type ProfileGridProps = Omit<GridProps, 'bottomInset'> & {
  GridComponent: ComponentType<GridProps>;
  ListHeader?: ComponentType;
  ListEmpty?: ComponentType | null;
};

/** A profile's grid, with the head scrolling above it. */
export const ProfileGrid = memo(
  ({ GridComponent, ListHeader, ListEmpty, ...grid }: ProfileGridProps) => (
    <GridComponent
      {...grid}
      ListHeaderComponent={ListHeader}
      ListEmptyComponent={ListEmpty}
      bottomInset={useLayout().bottomInset}
    />
  ),
);
