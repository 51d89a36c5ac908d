import type { Page } from '@/api/records/common';
import type { PostRecord } from '@/api/records/post';
import type { ProductRecord, ProductSizelessRecord } from '@/api/records/product';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route } from '../../http/route';
import { listProducts, showFamily, sizesOf } from '../../world/shop';
import { showLook, showProduct } from '../../world/world';
import { pageAfterLast } from '../paging';

const findFamily = ({ world, account }: Call, sizelessSku: string) => {
  const sizes = sizesOf(world.shop, sizelessSku);
  const family = showFamily(sizes.map(size => showProduct(world, account, size)));
  return (
    family && {
      ...family,
      postsSample: world.looks
        .filter(({ item }) => item?.sizelessSku === sizelessSku)
        .map(({ _id, ...look }) => ({ ...look, id: _id })),
    }
  );
};

/** Products of the same kind come first. */
const findRelated = ({ world, account, values }: Call<{ id: string }>): ProductRecord[] => {
  const product = world.shop.products.find(({ _id }) => _id === values.id);
  const others = listProducts(world.shop).filter(
    ({ sizelessSku }) => sizelessSku !== product?.sizelessSku,
  );
  const isAlike = ({ tags }: ProductRecord) => tags?.[0] === product?.tags?.[0];
  return [...others.filter(isAlike), ...others.filter(other => !isAlike(other))].map(other =>
    showProduct(world, account, other),
  );
};

export const productRoutes: readonly Route[] = [
  route('GET /api/catalog/item/:sku/v2', (call): { product: ProductSizelessRecord } => {
    const product = findFamily(call, call.values.sku);
    if (!product) {
      throw new Refusal(404, 'PR404', 'This item is gone.');
    }
    return { product };
  }),
  route('POST /api/catalog/item/search/v2', (call): { data: ProductSizelessRecord[] } => {
    const { ids = [] } = readBody<{ ids: string[] }>(call);
    const { products } = call.world.shop;
    const skus = ids.map(id => products.find(({ _id }) => _id === id)?.sizelessSku ?? id);
    return { data: [...new Set(skus)].flatMap(sku => findFamily(call, sku) ?? []) };
  }),
  route(
    'GET /api/item/:id/related',
    (call): Page<ProductRecord> => pageAfterLast(call, findRelated(call)),
  ),
  route('GET /api/content/similar-to-item/:id/v1', (call): Page<PostRecord> => {
    const { world, account } = call;
    const sku = world.shop.products.find(({ _id }) => _id === call.values.id)?.sizelessSku;
    const looks = world.looks.filter(({ item }) => item?.sizelessSku === sku);
    return { data: looks.map(look => showLook(world, account, look)), isLast: true };
  }),

  route('GET /api/customer/notification/wait-list/:sku/v2', () => ({ sizes: [] })),
  route('POST /api/customer/notification/wait-list/v1', () => ({})),
];
