/*
 * Answers for products, for others like them, and for the looks that show them. `needSize` turns
 * the id in the path into one size of a product, or refuses with 404; the related and similar
 * routes both start from it. They compare by `getStyle`, so that the colours of one product count
 * as one.
 */
import type { ProductRecord, ProductSizelessRecord } from '@/api/records/catalogue';
import type { Page } from '@/api/records/common';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route } from '../../http/route';
import { showFamily, showListedProduct } from '../../world/catalogue/families';
import type { ShopProduct } from '../../world/catalogue/products';
import { findSize, listProducts } from '../../world/shop';
import { showLook } from '../../world/world';
import { pageAfterLast, pageWithNext } from '../paging';

/**
 * Returned, not thrown, so that the `throw` stands at the caller and TypeScript knows that the
 * value exists after it.
 */
const gone = () => new Refusal(404, 'PR404', 'This item is gone.');

const needSize = ({ world, values }: Call<{ id: string }>) => {
  const size = findSize(world.shop, values.id);
  if (!size) {
    throw gone();
  }
  return size;
};

/**
 * A product without a style is a style of its own, under its sizeless SKU.
 */
const getStyle = ({ styleId, sizelessSku }: ShopProduct) => styleId ?? sizelessSku;

/** Other products of the department, the most alike first, and all before their other colours. */
const findRelated = (call: Call<{ id: string }>) => {
  const product = needSize(call);
  // The weights make the subcategory outweigh the other two together: a match in it alone gives 4,
  // while colour and `subCategory2` give 2 + 1 = 3.
  const getLikeness = (other: ShopProduct) =>
    4 * Number(other.subCategory === product.subCategory) +
    2 * Number(other.color === product.color) +
    Number(other.subCategory2 === product.subCategory2);
  // `filter` makes a new array, so sorting leaves the shop's list as it is. Equally alike products
  // keep their order.
  const ranked = listProducts(call.world.shop)
    .filter(other => other.category === product.category && getStyle(other) !== getStyle(product))
    .sort((a, b) => getLikeness(b) - getLikeness(a));
  const isFirstOfStyle = (other: ShopProduct) =>
    ranked.find(first => getStyle(first) === getStyle(other)) === other;
  // Red A, blue A and red B, ranked in this order, come out as red A, red B, blue A.
  return [...ranked.filter(isFirstOfStyle), ...ranked.filter(other => !isFirstOfStyle(other))];
};

/** The looks that show the product, in any of its colours. */
const findLooks = (call: Call<{ id: string }>) => {
  const style = getStyle(needSize(call));
  const { shop, looks } = call.world;
  // The shop lists every size by itself, so the same SKU turns up repeatedly; the set keeps it
  // once.
  const skus = new Set(
    shop.products.flatMap(size => (getStyle(size) === style ? size.sizelessSku : [])),
  );
  return looks.filter(({ item }) => item?.sizelessSku && skus.has(item.sizelessSku));
};

export const productRoutes: readonly Route[] = [
  route(
    'GET /api/catalog/item/:sku/v2',
    ({ world, account, values }): { product: ProductSizelessRecord } => {
      const product = showFamily(world, account, values.sku);
      if (!product) {
        throw gone();
      }
      return { product };
    },
  ),
  route('POST /api/catalog/item/search/v2', (call): { data: ProductSizelessRecord[] } => {
    const { world, account } = call;
    const { ids = [] } = readBody<{ ids: string[] }>(call);
    // Unknown ids are left out instead of failing the request. Two sizes of one product give the
    // same SKU, which the set below reduces to one answer.
    const skus = ids.flatMap(id => findSize(world.shop, id)?.sizelessSku ?? []);
    return { data: [...new Set(skus)].flatMap(sku => showFamily(world, account, sku) ?? []) };
  }),
  route('GET /api/item/:id/related', (call): Page<ProductRecord> => {
    // The page is cut first, so only its own products are made ready to show.
    const page = pageAfterLast(call, findRelated(call));
    return {
      ...page,
      data: page.data.map(product => showListedProduct(call.world, call.account, product)),
    };
  }),
  route('GET /api/content/similar-to-item/:id/v1', call =>
    pageWithNext(
      call,
      findLooks(call).map(look => showLook(call.world, call.account, look)),
    ),
  ),
];
