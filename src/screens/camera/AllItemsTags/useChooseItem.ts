import { useDispatch } from 'react-redux';
import { NAV_KEPT_FOR_VIDEO } from '@/config/capture';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { orderReview } from '@/state/camera/orderReview';
import { photo } from '@/state/camera/photo';

/** Milliseconds in which the carousel gets the new item, before it glides there. */
const ACTIVATE_DELAY = 100;

const { addTag, removeTag, replaceTag } = photo.creators;
const { selectIsTagged, selectHasSameCoordinates, selectHasCoordinates } = photo.selectors;

/** What a tap on an item does: it joins the review, or its tag comes or goes. */
export const useChooseItem = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isForReview = useNavigationParam('AllItemsTags', NAV_KEPT_FOR_VIDEO);
  const close = useGoBackSoon();
  return useEvent((id: string) => {
    const state = getState();
    if (isForReview) {
      dispatch(orderReview.creators.addItemToReview(id));
      setTimeout(() => dispatch(orderReview.creators.setActiveItem(id)), ACTIVATE_DELAY);
      close();
    } else if (selectIsTagged(state, id)) {
      dispatch(removeTag(id));
    } else if (selectHasCoordinates(state)) {
      // Both use the place up, so a second tap on the closing sheet adds no tag.
      dispatch(selectHasSameCoordinates(state) ? replaceTag(id) : addTag(id));
      close();
    }
  });
};
