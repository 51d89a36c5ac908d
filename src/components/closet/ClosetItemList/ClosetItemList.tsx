import { memo, type Ref } from 'react';
import { View } from 'react-native';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { type CartSource, ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { List, type ListHandle, type ListProps } from '@/ui/List/List';
import type { ScrollPhases } from '@/ui/List/types';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { CHIP, CHIP_GAP, ITEM_HEIGHT, ITEM_SEPARATOR_HEIGHT } from '../ClosetRow/layout';

const PLACEHOLDERS = Array.from({ length: 10 }, (_, index) => index);
const BAR = { height: 6, borderRadius: 5 };

function ClosetItemPlaceholder() {
  const styles = useStyles();
  return (
    <View style={styles.placeholder}>
      <LoaderPlaceholder width={84} height={84} borderRadius={4} marginBottom={0} />
      <View style={styles.texts}>
        <LoaderPlaceholder {...BAR} width="70%" marginBottom={8} />
        <LoaderPlaceholder {...BAR} width="30%" marginBottom={16} />
        <LoaderPlaceholder {...BAR} width="20%" marginBottom={0} />
      </View>
      <View style={styles.controls}>
        <LoaderPlaceholder width={24} height={24} borderRadius={12} marginBottom={12} />
        <LoaderPlaceholder {...CHIP} marginBottom={CHIP_GAP} />
        <LoaderPlaceholder {...CHIP} marginBottom={0} />
      </View>
    </View>
  );
}

function ClosetListLoader() {
  return (
    <ShimmerLoader isLoading>
      <View testID={TEST_IDS.loader} style={useStyles().placeholders}>
        {PLACEHOLDERS.map(row => (
          <ClosetItemPlaceholder key={row} />
        ))}
      </View>
    </ShimmerLoader>
  );
}

export type ClosetItemListProps = ScrollPhases &
  Pick<
    ListProps<string>,
    | 'data'
    | 'renderItem'
    | 'ListHeaderComponent'
    | 'ListEmptyComponent'
    | 'onEndReached'
    | 'onLayout'
    | 'scrollOffset'
  > & {
    /** The first page is awaited. */
    arePostsLoading?: boolean;
    isMoreLoading?: boolean;
    listRef?: Ref<ListHandle>;
  };

const INDICATOR_INSETS = { right: 1 };

const Separator = () => <View style={useStyles().separator} />;

/** Every list of the Cart tab. */
export const ClosetItemList = memo(function ClosetItemList({
  arePostsLoading,
  isMoreLoading,
  listRef,
  ListEmptyComponent,
  ...props
}: ClosetItemListProps) {
  const { bottomInset } = useLayout();
  return (
    <List
      {...props}
      ref={listRef}
      testID={TEST_IDS.screenList}
      keyExtractor={String}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={arePostsLoading ? ClosetListLoader : ListEmptyComponent}
      ListFooterComponent={isMoreLoading ? ClosetListLoader : null}
      scrollIndicatorInsets={INDICATOR_INSETS}
      contentContainerStyle={{ paddingTop: 12, paddingBottom: bottomInset + TAB_BAR_HEIGHT }}
    />
  );
});

const FROM_CART: CartSource = [{ sourceType: ITEM_SOURCE.CART }];

/** Adds to the cart from this list name `source` as their source: the Cart tab if none is given. */
export function SourcedClosetItemList({
  source = FROM_CART,
  ...props
}: ClosetItemListProps & { source?: CartSource }) {
  return (
    <SourceContextProvider value={source}>
      <ClosetItemList {...props} />
    </SourceContextProvider>
  );
}

const useStyles = createStyles({
  separator: {
    height: ITEM_SEPARATOR_HEIGHT,
    backgroundColor: setTheme(COLORS.light, COLORS.dark),
  },
  placeholders: { alignSelf: 'stretch', marginTop: 12 },
  placeholder: {
    height: ITEM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
  },
  texts: { flex: 1, marginLeft: 16 },
  controls: { position: 'absolute', right: 0, bottom: 16, alignItems: 'flex-end' },
});
