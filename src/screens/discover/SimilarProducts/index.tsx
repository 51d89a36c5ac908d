import { useDispatch } from 'react-redux';
import { CompactProductCard } from '@/components/catalogue/CompactProductCard/CompactProductCard';
import { TrackedBackButton } from '@/components/catalogue/TrackedBackButton/TrackedBackButton';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { relatedItems } from '@/state/catalogue/relatedItems';
import { dropRepeats } from '@/state/discover/searchSelectors';
import { TEST_IDS } from '@/theme/ids';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

const NUMBER_OF_ITEM_COLUMNS = 3;
const FETCH_ITEMS_LIMIT = 30;
const GAP = 8;

const { creators, selectors } = relatedItems;

const renderCard = ({ item }: { item: string }) => (
  <CompactProductCard productId={item} hideDiscover />
);

function SimilarProductsList({ productId }: { productId: string }) {
  const { bottomInset } = useLayout();
  const getState = useGetState();
  const dispatch = useDispatch();
  const hasFailed = useSelectorFor(selectors.selectItemHasFailedToLoad, productId);
  const load = () => {
    dispatch(creators.fetch({ data: { productId, limit: FETCH_ITEMS_LIMIT } }));
  };
  useLoad(load, [productId], hasFailed);
  const fetchMore = () => {
    const state = getState();
    const last = selectors.selectLastItemId(state, productId);
    const isDone = selectors.selectIsLastPage(state, productId);
    if (last && !isDone && !selectors.selectItemLoading(state, productId)) {
      dispatch(creators.fetchMore({ data: { productId, last, limit: FETCH_ITEMS_LIMIT } }));
    }
  };
  return (
    <List
      testID={TEST_IDS.screenList}
      data={useAppSelector(state => dropRepeats(selectors.selectItems(state, productId)))}
      isLoading={useAppSelector(state => !selectors.selectItem(state, productId))}
      isLoadingMore={useSelectorFor(selectors.selectItemLoadingMore, productId)}
      renderItem={renderCard}
      keyExtractor={String}
      numColumns={NUMBER_OF_ITEM_COLUMNS}
      columnGap={GAP}
      rowGap={GAP}
      sideInset={16}
      onEndReached={fetchMore}
      contentContainerStyle={{ paddingTop: 24, paddingBottom: bottomInset + 16 }}
    />
  );
}

export default function SimilarProducts() {
  const title = useNavigationParam('SimilarProducts', 'title', t('similarProducts.title'));
  const id = useNavigationParam('SimilarProducts', 'id');
  const productId = useNavigationParam('SimilarProducts', 'data')?.productId ?? id;
  return (
    <ScreenHeader title={title} headerLeft={TrackedBackButton}>
      {!!productId && <SimilarProductsList productId={productId} />}
    </ScreenHeader>
  );
}
