import { useNavigation, useRouteName } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { post } from '@/state/posts/post';

type Contexts = { onLongPressContext: string; onPressContext: string };

const seeAll: Contexts = {
  onLongPressContext: TRACKING_CONTEXT.DISCOVER_TRENDING,
  onPressContext: TRACKING_CONTEXT.DISCOVER_TRENDING,
};

const CONTEXTS: Readonly<Record<string, Contexts | undefined>> = {
  Discover: {
    onLongPressContext: TRACKING_CONTEXT.DISCOVER,
    onPressContext: TRACKING_CONTEXT.DISCOVER_FEED,
  },
  NewDiscover: {
    onLongPressContext: TRACKING_CONTEXT.NEW_DISCOVER,
    onPressContext: TRACKING_CONTEXT.NEW_DISCOVER,
  },
  CustomBox: {
    onLongPressContext: TRACKING_CONTEXT.CUSTOM_BOX,
    onPressContext: TRACKING_CONTEXT.CUSTOM_BOX_FEED,
  },
  HowOthersWearIt: {
    onLongPressContext: TRACKING_CONTEXT.WEAR_IT,
    onPressContext: TRACKING_CONTEXT.WEAR_IT_FEED,
  },
  DiscoverMorePosts: seeAll,
  DiscoverMoreBrands: seeAll,
  DiscoverMoreProducts: seeAll,
  DiscoverMoreCollections: { ...seeAll, onLongPressContext: TRACKING_CONTEXT.BRAND },
};

const ELSEWHERE: Contexts = {
  onLongPressContext: TRACKING_CONTEXT.BRAND,
  onPressContext: TRACKING_CONTEXT.BRAND_FEED,
};

/** What analytics calls the grid that a tile stands in, and the long press that it is told of. */
export const usePostTileTracking = (postId: string) => {
  const { navigate } = useNavigation();
  const userId = useSelectorFor(post.selectors.selectUser, postId);
  const { onPressContext, onLongPressContext: context } = CONTEXTS[useRouteName()] ?? ELSEWHERE;
  const openAuthor = () => {
    if (userId) {
      track(ACTION_NAMES.POST_LONG_PRESSED, { postId, context });
      navigate('Follow', { userId, context });
    }
  };
  return { onPressContext, openAuthor };
};
