import { useMemo } from 'react';
import { View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { IS_IOS } from '@/config/build';
import {
  ITEM_SOURCE,
  ITEM_SOURCE_KIND,
  SourceContextProvider,
  useCartSource,
} from '@/hooks/catalogue/cartSource';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useLeave } from '@/hooks/discover/useLeave';
import { useSlidingHeader } from '@/hooks/discover/useSlidingHeader';
import { useNotification } from '@/hooks/shell/notices';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { collection } from '@/state/discover/collection';
import { collectionFilters } from '@/state/discover/collectionFilters';
import { collectionsSearch } from '@/state/discover/collectionsSearch';
import { getGroupKey } from '@/state/discover/query';
import { entityLoadedBatch } from '@/state/shell/entityLoadedBatch';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { AbsoluteLoader } from '@/ui/Loader/Loader';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { CollectionChips, LIST_HEIGHT } from './CollectionChips';
import { COVER_HEIGHT, CollectionCover } from './CollectionCover';
import { CollectionProductList } from './CollectionProductList';

/** How far a list may bounce back at its end, on iOS, before the header returns. */
const SLACK = IS_IOS ? 300 : 0;

const useCollectionLoadedTracking = (collectionId: string) => {
  const label = useNavigationParam('Collection', 'label');
  const context = useNavigationParam('Collection', 'context');
  const trackTap = useTappedEvent();
  const addRecord = useAction(entityLoadedBatch.creators.addRecord);
  useMountEffect(() => {
    trackTap(ACTION_NAMES.COLLECTION_LOADED, { label, context, collectionId });
    addRecord({ type: 'collection', entityId: collectionId });
  });
};

/** The cover slides away with the grid and fades; the chips stay. */
const useAnimatedHeader = () => {
  const { scrollOffset, hidden } = useSlidingHeader(COVER_HEIGHT + SLACK);
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.min(hidden.get(), COVER_HEIGHT) }],
  }));
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(hidden.get(), [1, COVER_HEIGHT], [1, 0], 'clamp'),
  }));
  return { scrollOffset, sliding, fading };
};

function CollectionView({ collectionId }: { collectionId: string }) {
  const styles = useStyles();
  const { topInset } = useLayout();
  const { scrollOffset, sliding, fading } = useAnimatedHeader();
  const hasChips = useSelectorFor(collectionFilters.selectors.selectFiltersVisible, collectionId);
  const height = topInset + COVER_HEIGHT + (hasChips ? LIST_HEIGHT : 0);
  const openedFrom = useCartSource();
  const source = useMemo(() => {
    const sourceMeta = { kind: ITEM_SOURCE_KIND.COLLECTION, version: collectionId };
    return [{ sourceType: ITEM_SOURCE.SHOP, sourceMeta }, ...openedFrom];
  }, [collectionId, openedFrom]);
  return (
    <SourceContextProvider value={source}>
      <View style={styles.screen}>
        <Animated.View style={[styles.header, { height }, sliding]}>
          <Animated.View style={fading}>
            <CollectionCover collectionId={collectionId} />
          </Animated.View>
          <CollectionChips collectionId={collectionId} />
        </Animated.View>
        <CollectionProductList {...{ collectionId, scrollOffset }} topInset={height} />
      </View>
    </SourceContextProvider>
  );
}

/**
 * Whether the collection's record is there. No endpoint gives one by its id, so a missing one is
 * looked for among all; if it isn't among them, the screen closes with a notice. After a failure it
 * is looked for again.
 */
const useLinking = (collectionId: string) => {
  const isFetched = useSelectorFor(collection.selectors.selectIsFetched, collectionId);
  const isLooking = useAppSelector(
    state => !!collectionsSearch.selectors.selectLoading(state, getGroupKey()),
  );
  const hasFailed = useAppSelector(
    state => !!collectionsSearch.selectors.selectItemError(state, getGroupKey()) && !isLooking,
  );
  const fetch = useAction(collectionsSearch.creators.fetch);
  const load = () => {
    if (!isFetched) {
      fetch({ data: {} });
    }
  };
  useLoad(load, [isFetched], hasFailed);

  const leave = useLeave();
  const { show } = useNotification();
  useOnChange(isLooking, () => {
    if (!isLooking && !isFetched && !hasFailed) {
      leave();
      show({ title: t('discover.collectionError') });
    }
  });
  return isFetched;
};

function CollectionScreen({ collectionId }: { collectionId: string }) {
  useCollectionLoadedTracking(collectionId);
  return useLinking(collectionId) ? (
    <CollectionView collectionId={collectionId} />
  ) : (
    <ScreenHeader headerLeft={BackButton} noBorder>
      <AbsoluteLoader />
    </ScreenHeader>
  );
}

/** A link to another collection may arrive while this one shows: it then starts afresh. */
export default function Collection() {
  const collectionId = useNavigationParam('Collection', 'collectionId') ?? '';
  return <CollectionScreen key={collectionId} collectionId={collectionId} />;
}

const backgroundColor = setTheme(COLORS.light, COLORS.background);

const useStyles = createStyles({
  screen: { flex: 1, overflow: 'hidden', backgroundColor },
  header: { position: 'absolute', top: 0, right: 0, left: 0, zIndex: 1, backgroundColor },
});
