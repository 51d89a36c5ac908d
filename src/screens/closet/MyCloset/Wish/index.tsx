import { SourcedClosetItemList } from '@/components/closet/ClosetItemList/ClosetItemList';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { closetWish } from '@/state/closet/closetWish';
import { moveToCart } from '@/state/closet/requests';
import type { ListEntry } from '@/ui/List/List';
import { EmptyBox } from '../EmptyBox';
import { WishRow } from './WishRow';

const wishes = closetWish.selectors;

export function ClosetWishPage() {
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  return isSignedIn ? <ClosetWishList /> : <ClosetWishEmpty marginTop={12} />;
}

const ClosetWishEmpty = ({ marginTop = 0 }) => (
  <EmptyBox
    title={t('virtualCloset.wishlist.emptyTitle')}
    text={t('virtualCloset.wishlist.emptyText')}
    marginTop={marginTop}
  />
);

const renderRow = ({ item }: ListEntry<string>) => <WishRow productId={item} />;

function ClosetWishList() {
  useFocusEffects();
  return (
    <SourcedClosetItemList
      data={useAppSelector(wishes.selectItems)}
      renderItem={renderRow}
      arePostsLoading={useAppSelector(wishes.selectIsUnfetched)}
      isMoreLoading={useAppSelector(wishes.selectIsMoreLoading)}
      onEndReached={useOnEndReached()}
      ListEmptyComponent={ClosetWishEmpty}
    />
  );
}

const useFocusEffects = () => {
  const fetchWishes = useAction(closetWish.creators.fetch);
  useOnFocus(() => fetchWishes());
  // The answer that is on its way would still list what is being moved.
  const isOutdated = useAppSelector(
    state => !!wishes.selectLoading(state) && moveToCart.selectors.selectAnyLoading(state),
  );
  useOnChange(isOutdated, () => isOutdated && fetchWishes());
};

const useOnEndReached = () => {
  const fetchMore = useAction(closetWish.creators.fetchMore);
  const nextPageParams = useAppSelector(wishes.selectNextPageParams);
  const isLoading = useAppSelector(wishes.selectLoading);
  return useDebounceCallback(() => {
    if (nextPageParams && !isLoading) {
      fetchMore({ data: { nextPageParams } });
    }
  }, [nextPageParams]);
};
