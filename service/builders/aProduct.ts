import type { ProductRecord } from '@/api/records/catalogue';
import { idFor } from './ids';

export type FlatProductRecord = ProductRecord & { _id: string; sizelessSku: string };

/** One size of a product and the product itself in one, as posts, lists and the cart carry them. */
export const aProduct = (given: Partial<ProductRecord> = {}): FlatProductRecord => {
  const _id = idFor('product', given);
  return {
    sku: `sku-${_id}`,
    size: 'M',
    stock: 10,
    maxQuantity: 5,
    rrp: 50,
    wish: false,
    quantity: 0,
    description: `Item ${_id}`,
    brandId: 'brand',
    brandName: 'Brand',
    color: 'Black',
    hasBoughtNo: 0,
    ...given,
    _id,
    sizelessSku: given.sizelessSku ?? `family-${_id}`,
  };
};
