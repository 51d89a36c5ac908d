import { api, path, withPage } from '../client';
import type {
  ClosetAnswer,
  ClosetItemRecord,
  GuestCartLine,
  GuestClosetBody,
  GuestClosetItemRecord,
} from '../records/cart';
import type { Done, LinkedPage, Page, SearchInsights } from '../records/common';
import type { OrderItemRecord } from '../records/order';
import type { SourceFrame } from '../records/post';
import type { ProductSizeId } from '../records/product';
import type { UserId } from '../records/user';

type Line = { productId: ProductSizeId };

export const addToCart = ({
  productId,
  quantity,
  source,
  searchInsights,
}: Line & { quantity: number; source?: SourceFrame[]; searchInsights?: SearchInsights }) =>
  api.post<ClosetAnswer>('/api/shop/cart/item/v1', {
    quantity,
    productItemId: productId,
    source,
    searchInsights,
  });

/** Another quantity, or another size in the place of this one, which keeps the quantity. */
export const updateProduct = ({
  productId,
  newProductId,
  quantity,
}: Line & { newProductId?: ProductSizeId; quantity?: number }) =>
  api.put<ClosetAnswer>(
    '/api/shop/cart/item/v1',
    newProductId
      ? { productItemId: productId, newProductItemId: newProductId }
      : { quantity, productItemId: productId },
  );

export const removeFromCart = ({ productId }: Line) =>
  api.delete<Done>('/api/shop/cart/item/v1', { productItemId: productId });

export const clearCart = () => api.delete<Done>('/api/shop/cart/v1');

export const moveToWish = ({ productId }: Line) =>
  api.post<Done>('/api/shop/cart/item/move/v1', { productItemId: productId });

export const moveToCart = ({ productId }: Line) =>
  api.post<Done>('/api/shop/wishlist/item/move/v1', { productItemId: productId });

export const removeFromWish = ({ productId }: Line) =>
  api.delete<Done>('/api/shop/wishlist/item/v1', { productItemId: productId });

export const fetchCart = (query?: object) => api.get<ClosetAnswer>('/api/shop/cart/v1', query);

export const fetchWish = ({ nextPageParams, ...query }: { nextPageParams?: string | null } = {}) =>
  api.get<LinkedPage<ClosetItemRecord>>(withPage('/api/shop/wishlist/v1', nextPageParams), query);

/** `pagination` is the record that came with the page before. */
export const fetchKept = (query?: { pagination?: object }) =>
  api.get<Page<OrderItemRecord> & { pagination?: object }>('/api/shop/closet/kept-items/v1', query);

/** All kept items, or those that a text finds. */
export const searchKeptItems = (query?: string) =>
  api.get<{ data: OrderItemRecord[] }>('/api/sales/item/kept/v1', { query });

export const fetchUserProfileCloset = ({
  userId,
  ...query
}: {
  userId: UserId;
  limit?: number;
  last?: ProductSizeId;
}) => api.get<Page<ClosetItemRecord>>(path`/api/customer/user-profile/closet/${userId}/v1`, query);

/** The records behind a guest's cart, which the phone keeps. */
export const fetchGuestVirtualCloset = (closet: GuestClosetBody) =>
  api.post<{ data: GuestClosetItemRecord[] }>('/api/closet-item/for-guest', closet);

/** Moves a guest's cart into the account that was just signed in to. */
export const setGuestVirtualCloset = (data: GuestCartLine[]) =>
  api.post<Done>('/api/shop/cart/item/multi/v1', { data });

/** Refused with "CLR004" when the cart holds what an ambassador's order may not. */
export const orderAmbassadorCheck = () => api.post<Done>('/api/shop/cart/ambassador/check/v1');

/** Moves those items to the wish list and names them. */
export const orderAmbassadorCartCleanUp = () =>
  api.post<ProductSizeId[]>('/api/shop/cart/ambassador/cleanup/v1');
