/*
 * Renders the guest's cart from product ids in the store and refreshes the data behind it. Gaining
 * focus, getting a first line and closing a product card all lead to one debounced refresh. That
 * refresh loads product details if they are missing and then requests the guest closet, and the
 * list gets its ids only when both have arrived.
 */
import { useDispatch } from 'react-redux';
import { ClosetItemList } from '@/components/closet/ClosetItemList/ClosetItemList';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { MODAL_NAMES } from '@/routes/names';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { guestProducts } from '@/state/closet/guestProducts';
import { guestVirtualCloset } from '@/state/closet/guestVirtualCloset';
import { app } from '@/state/shell/app';
import { modal } from '@/state/shell/modal';
import type { ListEntry } from '@/ui/List/List';
import { GuestCartHeader } from './GuestCartHeader';
import { GuestCartRow } from './GuestCartRow';

const { selectListItems, selectLocalData, selectAreProductsPopulated } = guestProducts.selectors;

const renderRow = ({ item, index }: ListEntry<string>) => (
  <GuestCartRow productId={item} index={index} />
);

/** A product that was shown as a card over the app gives no focus back when it closes. */
const useOnFocusAndroid = (run: () => void) => {
  const name = useAppSelector(modal.selectors.selectModalName);
  // Runs only when the product modal gives way to no modal at all; a change from it to another
  // modal is ignored.
  useOnChange(name, previous => !name && previous === MODAL_NAMES.PRODUCT && run());
};

/** The cart that a guest keeps on the phone. */
export function GuestCart() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const ids = useAppSelector(selectListItems);
  const areLoaded = useAppSelector(selectAreProductsPopulated);
  const isUnfetched = useAppSelector(guestVirtualCloset.selectors.selectIsUnfetched);

  const refresh = useDebounceCallback(() => {
    // An empty cart sends no request, so the guest closet can stay unfetched for as long as no
    // line is added.
    if (ids.length === 0) {
      return;
    }
    if (!areLoaded) {
      dispatch(populateProducts.creators.fetch({ data: ids }));
    }
    // Preference and lines are read from the store when the debounced call runs, so they are
    // current then and need no place in the dependencies.
    const feedPreference = app.selectors.selectAnonymousUserFeedPreference(getState());
    const data = { feedPreference, data: selectLocalData(getState()) };
    dispatch(guestVirtualCloset.creators.fetch({ data }));
  }, [ids, areLoaded]);
  // The first line can come while the page has the focus, from a sheet that is still closing.
  useOnFocus(refresh, [ids.length > 0]);
  useOnFocusAndroid(refresh);

  // With two ids and nothing fetched, the list gets undefined data and a true loading flag. With
  // no ids the flag is false, because no fetch is coming that would ever end the loading state.
  return (
    <ClosetItemList
      data={areLoaded && !isUnfetched ? ids : undefined}
      renderItem={renderRow}
      arePostsLoading={isUnfetched && ids.length > 0}
      ListHeaderComponent={GuestCartHeader}
    />
  );
}
