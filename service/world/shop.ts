import type { CollectionRecord } from '@/api/records/discover';
import type { ProductSizelessRecord, ProductSizeRecord } from '@/api/records/product';
import { aBrand, type FullBrandRecord } from '../builders/aBrand';
import { aProduct, type FlatProductRecord } from '../builders/aProduct';
import { blurHashOf } from '../builders/blurHash';
import { addressOf } from '../builders/clip';
import { hashOf } from '../builders/ids';
import * as drawn from '../media/manifest';
import type { MediaProduct } from '../media/types';

const SIZES: Readonly<Record<MediaProduct['category'], readonly string[]>> = {
  dress: ['XS', 'S', 'M', 'L', 'XL'],
  top: ['XS', 'S', 'M', 'L', 'XL'],
  bottom: ['XS', 'S', 'M', 'L', 'XL'],
  outerwear: ['S', 'M', 'L'],
  shoes: ['6', '7', '8', '9', '10'],
  bag: ['One size'],
  beauty: ['30ml'],
};

export type Collection = CollectionRecord & { id: string; productIds: readonly string[] };

export type Shop = {
  brands: FullBrandRecord[];
  /** Every size of every product, those of one product together. */
  products: FlatProductRecord[];
  collections: Collection[];
};

/** Some sizes are sold out, some are down to the last one. */
const stockOf = (product: number, size: number) => [12, 7, 1, 0, 5][(product + size) % 5] ?? 0;

export const createShop = (): Shop => {
  const brands = drawn.brands.map(({ id, name, colour, mark, banner }, index) => {
    const own = drawn.products.filter(({ brandId }) => brandId === id);
    return aBrand({
      _id: id,
      name,
      logoUrl: addressOf(mark),
      backgroundUrl: addressOf(banner),
      blurHash: blurHashOf(colour),
      description: `${name} makes clothes that stay for more than one season.`,
      itemsNo: own.length,
      productsNumber: own.length,
      followers: 1240 - index * 97,
      views: 18_200 - index * 1310,
      categories: [...new Set(own.map(({ category }) => category))],
      foundedInYear: String(2009 + index),
    });
  });

  const products = drawn.products.flatMap((product, index) => {
    const isReduced = index % 4 === 1;
    return SIZES[product.category].map((size, sizeIndex) =>
      aProduct({
        _id: `${product.id}-${size.toLowerCase().replace(' ', '-')}`,
        sizelessSku: product.id,
        size,
        ...(product.category === 'beauty' && { volumeValue: 30, volumeUnit: 'ml' }),
        stock: stockOf(index, sizeIndex),
        rrp: product.price,
        specialPrice: isReduced ? Math.round(product.price * 0.8) : null,
        image: addressOf(product.picture),
        blurHash: blurHashOf(product.colour),
        description: product.name,
        brandId: product.brandId,
        brandName: drawn.brands.find(({ id }) => id === product.brandId)?.name,
        color: product.colourName,
        tags: [product.category],
        about: `${product.name} in ${product.colourName.toLowerCase()}.`,
        hasProductInfo: true,
        hasBoughtNo: 18 + ((index * 37) % 140),
      }),
    );
  });

  const collections = drawn.collections.map(({ id, title, productIds, cover }, index) => ({
    id,
    label: title,
    name: title,
    image: addressOf(cover),
    shareLink: `https://mivo.test/co${hashOf(id)}`,
    productsNumber: productIds.length,
    views: 5400 - index * 410,
    productIds,
  }));

  return { brands, products, collections };
};

/** The sizes of one product; the first that is in stock stands for it. */
export const sizesOf = ({ products }: Shop, sizelessSku: string) =>
  products.filter(product => product.sizelessSku === sizelessSku);

/** One record for each product. */
export const listProducts = ({ products }: Shop) => {
  const byFamily = new Map<string, FlatProductRecord>();
  for (const product of products) {
    const held = byFamily.get(product.sizelessSku);
    if (!held || (held.stock === 0 && product.stock !== 0)) {
      byFamily.set(product.sizelessSku, product);
    }
  }
  return [...byFamily.values()];
};

const toSize = (product: FlatProductRecord): ProductSizeRecord => {
  const { _id, sku, size, stock, maxQuantity, rrp, specialPrice, wish, quantity } = product;
  const { blurHash, image, description, sizelessSku, volumeValue, volumeUnit } = product;
  return {
    ...{ _id, sku, size, stock, maxQuantity, rrp, specialPrice, wish, quantity },
    ...{ blurHash, image, description, sizelessSku, volumeValue, volumeUnit },
  };
};

/** The whole product, as its page shows it. */
export const showFamily = (sizes: readonly FlatProductRecord[]): ProductSizelessRecord | null => {
  const shown = sizes.find(({ stock }) => stock !== 0) ?? sizes[0];
  if (!shown) {
    return null;
  }
  const { sizelessSku, color, brandId, brandName, tags, about, hasBoughtNo } = shown;
  return {
    id: sizelessSku,
    ...{ sizelessSku, color, brandId, brandName, tags, about, hasBoughtNo },
    hasProductInfo: Boolean(about),
    item: toSize(shown),
    sizes: sizes.map(toSize),
    relatedItems: [],
    hasRelatedItems: false,
  };
};
