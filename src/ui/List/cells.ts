import type { ListEntry, ListProps, ListSection } from './types';

type ItemCell<Item> = ListEntry<Item> & {
  kind: 'item';
  key: string;
  /** Its column in a grid. Undefined when the item takes the whole row. */
  column: number | undefined;
  isLastOfSection: boolean;
};

export type Cell<Item> =
  ItemCell<Item> | { kind: 'header'; key: string; section: ListSection<Item> };

type Source<Item> = Pick<
  ListProps<Item>,
  'data' | 'sections' | 'keyExtractor' | 'isFullWidth' | 'inverted'
> & { numColumns: number };

/** What FlashList lays out, from the top to the bottom. */
export const toCells = <Item>(source: Source<Item>) => {
  const { data = [], sections, keyExtractor, isFullWidth, inverted, numColumns } = source;
  const cells: Cell<Item>[] = [];
  let index = 0;
  const addItems = (items: readonly Item[]) => {
    let nextColumn = 0;
    items.forEach((item, position) => {
      const column = numColumns === 1 || isFullWidth?.(item) ? undefined : nextColumn;
      nextColumn = column === undefined ? 0 : (column + 1) % numColumns;
      const isLastOfSection = position === (inverted ? 0 : items.length - 1);
      const key = keyExtractor(item, index);
      cells.push({ kind: 'item', key, item, index, column, isLastOfSection });
      index += 1;
    });
  };
  if (!sections) {
    addItems(data);
    return inverted ? cells.reverse() : cells;
  }
  for (const section of sections.filter(({ data }) => data.length > 0)) {
    cells.push({ kind: 'header', key: `section ${index} ${section.title}`, section });
    addItems(section.data);
  }
  return cells;
};

export type Grid = { numColumns: number; columnGap: number; rowGap: number; sideInset: number };

/** FlashList knows no gaps. Each column gives up the same room for them, so all are equally wide. */
export const getPadding = (column: number | undefined, grid: Grid) => {
  const { numColumns, columnGap, rowGap, sideInset } = grid;
  const beside = (columns: number) =>
    sideInset + ((columnGap - 2 * sideInset) * columns) / numColumns;
  return {
    paddingLeft: beside(column ?? 0),
    paddingRight: beside(column === undefined ? 0 : numColumns - 1 - column),
    paddingBottom: rowGap,
  };
};
