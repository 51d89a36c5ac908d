import { fetchGuestVirtualCloset, setGuestVirtualCloset } from '@/api/endpoints/closet';
import type { GuestCartLine } from '@/api/records/closet';
import { getIsNetworkError, getIsResponseOk } from '@/api/responses';

/**
 * Moves a guest's cart into the account. The server takes it whole or not at all: after a refusal,
 * what the shop has dropped or sold out since is left behind.
 */
export const moveGuestCart = async (lines: GuestCartLine[]) => {
  const response = await setGuestVirtualCloset(lines);
  if (response.ok || getIsNetworkError(response)) {
    return response;
  }
  const asked = lines.map(({ productItemId }) => ({ itemId: productItemId }));
  const offer = await fetchGuestVirtualCloset({ data: asked });
  if (!getIsResponseOk(offer)) {
    return response;
  }
  const inStock = offer.data.data.flatMap(({ item }) =>
    item.stock === 0 ? [] : [item._id, item.id],
  );
  const rest = lines.filter(({ productItemId }) => inStock.includes(productItemId));
  if (rest.length === lines.length) {
    return response;
  }
  return rest.length > 0 ? setGuestVirtualCloset(rest) : offer;
};
