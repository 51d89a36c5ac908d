import { api, path, withPage } from '../client';
import type { ProductSizeId } from '../records/catalogue';
import {
  closetItem,
  type GuestCartLine,
  type GuestClosetBody,
  guestCloset,
  keptItemsPage,
} from '../records/closet';
import { linkedPage, listInData, page, type SearchInsights } from '../records/common';
import { orderItem } from '../records/orders';
import type { SourceFrame } from '../records/posts';
import type { UserId } from '../records/social';
import { list, text } from '../shape';

type Line = { productId: ProductSizeId };

export const addToCart = ({
  productId,
  quantity,
  source,
  searchInsights,
}: Line & { quantity: number; source?: SourceFrame[]; searchInsights?: SearchInsights }) =>
  api.expecting(listInData(closetItem)).post('/api/shop/cart/item/v1', {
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
  api
    .expecting(listInData(closetItem))
    .put(
      '/api/shop/cart/item/v1',
      newProductId
        ? { productItemId: productId, newProductItemId: newProductId }
        : { quantity, productItemId: productId },
    );

export const removeFromCart = ({ productId }: Line) =>
  api.delete('/api/shop/cart/item/v1', { productItemId: productId });

export const clearCart = () => api.delete('/api/shop/cart/v1');

export const moveToWish = ({ productId }: Line) =>
  api.post('/api/shop/cart/item/move/v1', { productItemId: productId });

export const moveToCart = ({ productId }: Line) =>
  api.post('/api/shop/wishlist/item/move/v1', { productItemId: productId });

export const removeFromWish = ({ productId }: Line) =>
  api.delete('/api/shop/wishlist/item/v1', { productItemId: productId });

export const fetchCart = (query?: object) =>
  api.expecting(listInData(closetItem)).get('/api/shop/cart/v1', query);

export const fetchWish = ({ nextPageParams, ...query }: { nextPageParams?: string | null } = {}) =>
  api
    .expecting(linkedPage(closetItem))
    .get(withPage('/api/shop/wishlist/v1', nextPageParams), query);

/** `pagination` is the record that came with the page before. */
export const fetchKept = (query?: { pagination?: object }) =>
  api.expecting(keptItemsPage).get('/api/shop/closet/kept-items/v1', query);

/** All kept items, or those that a text finds. */
export const searchKeptItems = (query?: string) =>
  api.expecting(listInData(orderItem)).get('/api/sales/item/kept/v1', { query });

export const fetchUserProfileCloset = ({
  userId,
  ...query
}: {
  userId: UserId;
  limit?: number;
  last?: ProductSizeId;
}) =>
  api.expecting(page(closetItem)).get(path`/api/customer/user-profile/closet/${userId}/v1`, query);

/** The records behind a guest's cart, which the phone keeps. */
export const fetchGuestVirtualCloset = (closet: GuestClosetBody) =>
  api.expecting(guestCloset).search('/api/closet-item/for-guest', closet);

/** Moves a guest's cart into the account that was just signed in to. */
export const setGuestVirtualCloset = (data: GuestCartLine[]) =>
  api.post('/api/shop/cart/item/multi/v1', { data });

/** Refused with "CLR004" when the cart holds what an ambassador's order may not. */
export const orderAmbassadorCheck = () => api.post('/api/shop/cart/ambassador/check/v1');

/** Moves those items to the wish list and names them. */
export const orderAmbassadorCartCleanUp = () =>
  api.expecting(list(text)).post('/api/shop/cart/ambassador/cleanup/v1');
