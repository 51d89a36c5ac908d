import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import type { ListProps } from '@/ui/List/List';

/** What the list of each tab gets: the room for the header over it, and what follows its scrolling. */
export type BodyProps = Pick<ListProps<unknown>, 'scrollOffset' | 'onScrollEndDrag'> & {
  topInset: number;
};

/** Turns `BodyProps` into those of a `List`, with room for the tab bar too. */
export const useListProps = ({ topInset, ...scrolling }: BodyProps) => {
  const { bottomInset } = useLayout();
  const paddingBottom = (bottomInset || 16) + TAB_BAR_HEIGHT;
  return { ...scrolling, contentContainerStyle: { paddingTop: topInset, paddingBottom } };
};
