import { type ComponentType, memo } from 'react';
import { useLayout } from '@/hooks/core/layout';
import { useIsFirstRenderOver } from '@/hooks/core/render';
import type { ListProps } from '@/ui/List/List';

/** What the grids of posts and of products take between them. */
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

/** A profile's grid, with the head scrolling above it. The tiles come while the screen slides in. */
export const ProfileGrid = memo(
  ({ GridComponent, ListHeader, ListEmpty, data, ...grid }: ProfileGridProps) => {
    const holdsTiles = !useIsFirstRenderOver() && !!data?.length;
    return (
      <GridComponent
        {...grid}
        data={holdsTiles ? undefined : data}
        ListHeaderComponent={ListHeader}
        ListEmptyComponent={holdsTiles ? null : ListEmpty}
        bottomInset={useLayout().bottomInset}
      />
    );
  },
);
