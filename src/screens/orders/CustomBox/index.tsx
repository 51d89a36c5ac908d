import { Platform, StyleSheet, View } from 'react-native';
import { CompactProductCard } from '@/components/catalogue/CompactProductCard/CompactProductCard';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { HORIZONTAL_SEPARATOR_WIDTH, ITEM_HEIGHT_WIDE, ITEM_WIDTH_WIDE } from '@/config/tiles';
import { useLayout } from '@/hooks/core/layout';
import { useAction } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { customBox } from '@/state/orders/customBox';
import { COLORS } from '@/theme/colors';
import { DarkThemeProvider } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Icon } from '@/ui/Icon/Icon';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { BoxSnackBar, SNACK_BAR_HEIGHT } from './BoxSnackBar';
import { HOW_I_WEAR_IT, useBox, useBoxId, useCategory } from './box';
import { CustomBoxHeader } from './CustomBoxHeader';
import { useTrackBoxLoaded } from './tracking';
import { useShared } from './useShared';

/** A creator's box: how they wear it, what is in it, and the way to order it. */
export default function CustomBox() {
  return (
    <DarkThemeProvider>
      <View style={styles.screen}>
        <ScreenHeader headerTransparent headerLeft={BoxBackButton}>
          <CustomBoxList />
          <ScreenGradient top />
          <BoxSnackBar />
        </ScreenHeader>
      </View>
    </DarkThemeProvider>
  );
}

const renderProduct = ({ item }: { item: string }) => (
  <CompactProductCard productId={item} aspectRatio={0.9} style={styles.product} />
);

function CustomBoxList() {
  const { bottomInset } = useLayout();
  const boxId = useBoxId();
  const showsPosts = useCategory() === HOW_I_WEAR_IT;
  const posts = useBox(customBox.selectors.selectPosts);
  const products = useBox(customBox.selectors.selectProducts);
  const isLoading = useBox(customBox.selectors.selectNegativeItemLoading);
  const hasFailed = useBox(customBox.selectors.selectItemHasFailedToLoad);
  const fetch = useAction(customBox.creators.fetch);

  // Only at mount: a later `boxId` comes from a link's lookup, which has fetched the whole box.
  const load = () => {
    if (boxId) {
      fetch({ data: boxId });
    }
  };
  useLoad(load, [], hasFailed);
  useShared();
  useTrackBoxLoaded();

  return (
    <PostsGrid
      data={showsPosts ? posts : products}
      renderItem={showsPosts ? undefined : renderProduct}
      arePostsLoading={(isLoading || hasFailed) && posts.length === 0}
      ListHeaderComponent={CustomBoxHeader}
      // The last row can be scrolled clear of the snack bar.
      contentContainerStyle={{ paddingBottom: (bottomInset || 16) + SNACK_BAR_HEIGHT }}
    />
  );
}

const ChevronIcon = () => <Icon name="chevronDown" size={24} color={COLORS.white} />;
const BoxBackButton = () => <BackButton Icon={ChevronIcon} style={styles.back} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.background },
  product: {
    width: ITEM_WIDTH_WIDE,
    minHeight: ITEM_HEIGHT_WIDE,
    marginHorizontal: HORIZONTAL_SEPARATOR_WIDTH,
  },
  back: {
    borderRadius: 24,
    // Android and iOS draw no shadow for a view without a background colour.
    backgroundColor: 'rgba(0, 0, 0, 0.0001)',
    ...Platform.select({
      web: { filter: 'drop-shadow(0 0 3px black)' },
      default: {
        elevation: 24,
        shadowColor: COLORS.black,
        shadowOffset: { width: 0, height: 0 },
        shadowOpacity: 1,
        shadowRadius: 3,
      },
    }),
  },
});
