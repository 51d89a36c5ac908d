import type { ComponentType } from 'react';
import { type NativeScrollEvent, View } from 'react-native';
import Animated, { FadeIn, LayoutAnimationConfig } from 'react-native-reanimated';
import { SourceContextProvider, shopSource } from '@/hooks/catalogue/cartSource';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { usePreload } from '@/hooks/core/preload';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useIsShowingDiscoverFilters } from '@/hooks/discover/chips';
import { auth } from '@/state/account/auth';
import { shop } from '@/state/discover/shop';
import { shopTabs } from '@/state/discover/shopTabs';
import { explainers, NEW_DISCOVER_FILTERS } from '@/state/onboarding/explainers';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import type { BodyProps } from './bodyProps';
import { FILTER_SLIDER_HEIGHT, HEADER_TOTAL_PADDING_TOP } from './layout';
import { ShopLivesBody, ShopPeopleBody, ShopPostsBody, ShopProductsBody } from './resultBodies';
import { ShopBrandsBody } from './ShopBrandsBody';
import { ShopDepartmentBody } from './ShopDepartmentBody';
import { ShopHeader } from './ShopHeader';
import { ShopHomeBody } from './ShopHomeBody';
import { useHeaderAnimation } from './useHeaderAnimation';

/** The search box opens when a list is released while pulled down further than this. */
const OFFSET_THRESHOLD = -30;
/** Keeps the search row off the edge of a screen that has no status bar. */
const MIN_TOP = 8;

const BODIES = new Map<string | undefined, ComponentType<BodyProps>>([
  ['liveShoppingShow', ShopLivesBody],
  ['user', ShopPeopleBody],
  ['post', ShopPostsBody],
  ['product', ShopProductsBody],
  ['brand', ShopBrandsBody],
  ['department', ShopDepartmentBody],
]);

const fadeIn = FadeIn.duration(200);

const useSearchBoxNavigate = () => {
  const { navigate } = useNavigation();
  const isAuthenticated = useAppSelector(auth.selectors.selectIsAuthenticated);
  return useEvent(({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    if (isAuthenticated && nativeEvent.contentOffset.y < OFFSET_THRESHOLD) {
      navigate('SearchBox');
    }
  });
};

const useMarkFiltersSeen = () => {
  const isUnseen = useAppSelector(explainers.selectors.selectCanShowDiscoverFilters);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  useMountEffect(() => {
    if (isUnseen) {
      setIsVisible({ type: NEW_DISCOVER_FILTERS, isSeen: true });
    }
  });
};

/** The Shop tab: the list of the chosen tab, under a header that slides away with it. */
export default function NewDiscover() {
  usePreload([
    'ShopCategoryFilters',
    'UserPostPreview',
    'RelatedPostPreview',
    'ShopPostPreview',
    'LiveSearchPreview',
    'Collection',
    'DiscoverMoreProducts',
    'DiscoverMorePosts',
    'DiscoverMoreBrands',
    'DiscoverMoreCollections',
    'DiscoverMoreLives',
    'Follow',
  ]);
  useMarkFiltersSeen();
  const styles = useStyles();
  const { topInset } = useLayout();
  const top = Math.max(topInset, MIN_TOP);
  const hasChips = useIsShowingDiscoverFilters();
  const tab = useAppSelector(shop.selectors.selectTab);
  const type = useSelectorFor(shopTabs.selectors.selectChosenType, tab);
  const Body = BODIES.get(type) ?? ShopHomeBody;
  const listKey = BODIES.has(type) ? `tab ${tab}` : 'home';
  const { scrollOffset, ...animation } = useHeaderAnimation({ top, topInset, hasChips, listKey });
  const onScrollEndDrag = useSearchBoxNavigate();

  return (
    <SourceContextProvider value={shopSource}>
      <View style={styles.screen}>
        <ShopHeader {...{ top, hasChips, animation }} />
        <LayoutAnimationConfig skipEntering>
          <View style={styles.body}>
            <Animated.View key={listKey} entering={fadeIn} style={styles.body}>
              <Body
                topInset={top + HEADER_TOTAL_PADDING_TOP + (hasChips ? FILTER_SLIDER_HEIGHT : 0)}
                {...{ scrollOffset, onScrollEndDrag }}
              />
            </Animated.View>
          </View>
        </LayoutAnimationConfig>
      </View>
    </SourceContextProvider>
  );
}

const useStyles = createStyles({
  screen: {
    flex: 1,
    overflow: 'hidden',
    backgroundColor: setTheme(COLORS.light, COLORS.background),
  },
  body: { flex: 1 },
});
