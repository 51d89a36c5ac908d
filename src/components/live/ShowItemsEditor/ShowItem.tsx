import { useTrackItemTapped } from '@/hooks/camera/chooseItemsTracking';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';
import { closetItem } from '@/state/orders/closetItem';
import { ShowItemRow } from './ShowItemRow';

export type EditedShow = {
  liveId: string;
  /** The only item left cannot be taken out. */
  disableWhenIsLast?: boolean;
};

const useIsProductDisabled = (
  { liveId, disableWhenIsLast }: EditedShow,
  productId: string,
  isTagged: boolean,
) =>
  useAppSelector(
    state =>
      !live.selectors.selectProductEditable(state, liveId, productId) ||
      (!!disableWhenIsLast && isTagged && streamWizard.selectors.selectIsLastItem(state)),
  );

/** An item of a box at home, or a kept one. */
export function ShowItem({ id, isKept, ...show }: EditedShow & { id: string; isKept: boolean }) {
  const productId = useSelectorFor(closetItem.selectors.selectProductId, id);
  // A kept entry mostly has its product's id. One that has its own names the product inside.
  const isProduct = useAppSelector(
    state => isKept && !!productSize.selectors.selectItem(state, id),
  );
  const listId = isProduct ? id : (productId ?? id);

  const { selectImage, selectBlurHash, selectDescription } = (isProduct ? productSize : closetItem)
    .selectors;
  const imageUrl = useSelectorFor(selectImage, id);
  const blurHash = useSelectorFor(selectBlurHash, id);
  const name = useSelectorFor(selectDescription, id);
  const brand = useSelectorFor(closetItem.selectors.selectBrand, id);
  const price = useSelectorFor(closetItem.selectors.selectPrice, id);
  const isTagged = useSelectorFor(streamWizard.selectors.selectIsTagged, listId);
  const disabled = useIsProductDisabled(show, productId ?? listId, isTagged);
  const [add, remove] = useActions([
    streamWizard.creators.addItemToStream,
    streamWizard.creators.removeItemFromStream,
  ]);
  const trackTap = useTrackItemTapped({ productId, closetId: id });
  const toggle = () => {
    (isTagged ? remove : add)(listId);
    trackTap(isTagged);
  };
  return (
    <ShowItemRow
      {...{ imageUrl, blurHash, name, brand, price, isTagged, disabled }}
      onPress={toggle}
    />
  );
}
