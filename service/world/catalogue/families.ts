/*
 * Builds the two views of a product that clients get: the grid entry and the whole page for one
 * colour. Both pass shop records through `showProduct` for the given account and add a few looks
 * from the world. The page also gathers all sizes, picks one to stand for the product, and links
 * the other colours of the same style.
 */
import type {
  ProductRecord,
  ProductSizelessRecord,
  ProductSizeRecord,
} from '@/api/records/catalogue';
import type { PostSample } from '@/api/records/posts';
import type { Account } from '../accounts';
import { listProducts, sizesOf } from '../shop';
import { showProduct, type World } from '../world';
import type { ShopProduct } from './products';
import { STYLES } from './styles';

const SAMPLE_POSTS = 4;
const SAMPLE_BUYERS = 2;

/**
 * Picks fields by name, so that facts about the whole product, such as its brand or style, are not
 * repeated in every size.
 */
const toSize = (product: ShopProduct): ProductSizeRecord => {
  const { _id, sku, size, stock, maxQuantity, rrp, specialPrice, wish, quantity } = product;
  const { blurHash, image, description, sizelessSku, volumeValue, volumeUnit } = product;
  return {
    ...{ _id, sku, size, stock, maxQuantity, rrp, specialPrice, wish, quantity },
    ...{ blurHash, image, description, sizelessSku, volumeValue, volumeUnit },
  };
};

/** The short form of the first looks that show a product. */
const samplePosts = ({ looks }: World, sizelessSku: string): PostSample[] =>
  looks
    .filter(({ item }) => item?.sizelessSku === sizelessSku)
    .slice(0, SAMPLE_POSTS)
    .map(({ _id, mediaType, image, blurHash, video }) => ({
      id: _id,
      ...{ mediaType, image, blurHash, video },
    }));

const sampleBuyers = ({ people }: World, { hasBoughtNo = 0 }: ShopProduct) => {
  // The start moves with the number of buyers, so products show different people. With five people
  // and 19 buyers it is 4, and the doubled list lets the slice run on from the last person to the
  // first.
  const first = hasBoughtNo % people.length;
  return [...people, ...people].slice(first, first + Math.min(SAMPLE_BUYERS, hasBoughtNo));
};

/** A product as grids list it: with the looks that its card pages through. */
export const showListedProduct = (
  world: World,
  account: Account | null,
  product: ShopProduct,
): ProductRecord => ({
  ...showProduct(world, account, product),
  postsSample: samplePosts(world, product.sizelessSku),
});

/** The whole product in one colour, as its page shows it. */
export const showFamily = (
  world: World,
  account: Account | null,
  sizelessSku: string,
): ProductSizelessRecord | null => {
  const sizes = sizesOf(world.shop, sizelessSku).map(size => showProduct(world, account, size));
  // Prefers the first size that is not sold out; one without a `stock` counts as available. With
  // stocks 0, 5, 12 the second size is shown, and if all are 0, the first.
  const shown = sizes.find(({ stock }) => stock !== 0) ?? sizes[0];
  if (!shown) {
    return null;
  }
  const { styleId, color, colorHex, brandId, brandName, hasBoughtNo, concerns } = shown;
  const info = STYLES[styleId ?? '']?.info;
  // The check on `styleId` matters for products without a style: two missing values are equal, and
  // unrelated products would be listed as colours of each other.
  const relatedItems = listProducts(world.shop)
    .filter(other => styleId && other.styleId === styleId && other.sizelessSku !== sizelessSku)
    .map(other => ({
      id: other._id,
      sizelessSku: other.sizelessSku,
      color: other.color,
      colorHex: other.colorHex,
    }));
  // `info` is spread first so that the fields below win over it. Without a style it adds nothing,
  // and `hasProductInfo` is false.
  return {
    ...info,
    id: shown._id,
    ...{ sizelessSku, color, colorHex, brandId, brandName, hasBoughtNo },
    skincareConcerns: concerns?.join(', '),
    hasProductInfo: info !== undefined,
    item: toSize(shown),
    sizes: sizes.map(toSize),
    relatedItems,
    hasRelatedItems: relatedItems.length > 0,
    postsSample: samplePosts(world, sizelessSku),
    boughtUserSamples: sampleBuyers(world, shown),
  };
};
