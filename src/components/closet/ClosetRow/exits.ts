import type { RefObject } from 'react';
import { useDispatch } from 'react-redux';
import { ACTIONS, LABEL_TYPE } from '@/hooks/closet/constants';
import { useTrackCartAction, useTrackListSwitched } from '@/hooks/closet/useTrackCartAction';
import { type LeavingSlice, moveToCart, moveToWish } from '@/state/closet/requests';
import type { Exit } from './useClosetRow';

const useExit = ({ creators }: LeavingSlice, productId: string, track: () => void) => {
  const dispatch = useDispatch();
  const data = { productId };
  const start = (onError?: () => void) => {
    track();
    dispatch(creators.fetch({ data, onError }));
  };
  return [start, () => dispatch(creators.animationEnded({ data }))] as const satisfies Exit;
};

export const useMoveToWish = (productId: string) => {
  const track = useTrackListSwitched(productId);
  return useExit(moveToWish, productId, () => track({ switchedTo: LABEL_TYPE.WISH }));
};

/** Without the tests of stock and limit, which are the row's. */
export const useMoveToCart = (productId: string) => {
  const track = useTrackListSwitched(productId);
  return useExit(moveToCart, productId, () => track({ switchedTo: LABEL_TYPE.CART }));
};

/** @param slice `removeFromCart` or `removeFromWish` */
export const useRemove = (
  slice: LeavingSlice,
  productId: string,
  interaction: RefObject<string>,
) => {
  const track = useTrackCartAction({ productId, interaction });
  return useExit(slice, productId, () => track(ACTIONS.UNREQUEST));
};
