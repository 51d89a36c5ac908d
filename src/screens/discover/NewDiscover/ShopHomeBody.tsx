import type { ShopTabItem } from '@/api/records/discover';
import { TILE_RADIUS } from '@/config/tiles';
import { useAppSelector } from '@/hooks/core/store';
import { shopTabs } from '@/state/discover/shopTabs';
import { List, type ListEntry } from '@/ui/List/List';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { type BodyProps, useListProps } from './bodyProps';
import { DepartmentTile } from './DepartmentTile';
import {
  HIGHLIGHTED_ITEM,
  ITEM_HEIGHT,
  ITEM_MARGIN_BOTTOM,
  ITEM_MARGIN_HORIZONTAL,
  SIDE_INSET,
} from './departmentGrid';
import { HighlightedDepartment } from './HighlightedDepartment';

const { selectors } = shopTabs;

const tileSize = { height: ITEM_HEIGHT };
const getValue = ({ value }: ShopTabItem) => value;
const renderTile = ({ item }: ListEntry<ShopTabItem>) => (
  <DepartmentTile department={item} style={tileSize} />
);

const TilePlaceholder = () => (
  <LoaderPlaceholder height={ITEM_HEIGHT} borderRadius={TILE_RADIUS} marginBottom={0} />
);

const HighlightedPlaceholder = () => (
  <ShimmerLoader isLoading>
    <LoaderPlaceholder {...HIGHLIGHTED_ITEM} />
  </ShimmerLoader>
);

/** The departments, in two columns. */
export function ShopHomeBody(props: BodyProps) {
  const isAwaited = useAppSelector(selectors.selectUnfetched);
  const highlighted = useAppSelector(selectors.selectHiglightedDepartment);
  const header = highlighted && <HighlightedDepartment department={highlighted} />;
  return (
    <List
      {...useListProps(props)}
      data={useAppSelector(selectors.selectRegularDepartments)}
      renderItem={renderTile}
      keyExtractor={getValue}
      numColumns={2}
      columnGap={2 * ITEM_MARGIN_HORIZONTAL}
      rowGap={ITEM_MARGIN_BOTTOM}
      sideInset={SIDE_INSET}
      isLoading={isAwaited}
      Placeholder={TilePlaceholder}
      placeholderCount={6}
      ListHeaderComponent={isAwaited ? HighlightedPlaceholder : header}
    />
  );
}
