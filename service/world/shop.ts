import type { CollectionRecord } from '@/api/records/discover';
import type { FullBrandRecord } from '../builders/aBrand';
import { addressOf } from '../builders/clip';
import { hashOf } from '../builders/ids';
import * as drawn from '../media/manifest';
import type { MediaColour } from '../media/types';
import type { Account } from './accounts';
import { createBrands } from './catalogue/brands';
import { createProducts, type ShopProduct } from './catalogue/products';
import { perCustomer } from './perCustomer';

/** `productIds` name styles: a collection holds each in all its colours. */
export type Collection = CollectionRecord & { id: string; productIds: readonly string[] };

export type Shop = {
  brands: FullBrandRecord[];
  /** Every size of every product, those of one product together. */
  products: ShopProduct[];
  /** A product's `color` is one of these names. */
  colours: readonly MediaColour[];
  collections: Collection[];
  /** The ids of the sold-out sizes that a customer waits for, by `sizelessSku`. */
  waitList: (account: Account) => Map<string, string[]>;
};

export const createShop = (): Shop => {
  const products = createProducts();
  const collections = drawn.collections.map(({ id, title, productIds, cover }, index) => ({
    id,
    label: title,
    name: title,
    image: addressOf(cover),
    shareLink: `https://mivo.test/co${hashOf(id)}`,
    filters: { specials: [`${id}-collection`] },
    sort: 'bestSelling',
    views: 5400 - index * 410,
    productIds,
  }));

  return {
    brands: createBrands(listProducts({ products })),
    products,
    colours: drawn.colours,
    collections,
    waitList: perCustomer(() => new Map()),
  };
};

/** The sizes of one product; the first that is in stock stands for it. */
export const sizesOf = ({ products }: Shop, sizelessSku: string) =>
  products.filter(product => product.sizelessSku === sizelessSku);

/** One record for each product. */
export const listProducts = ({ products }: Pick<Shop, 'products'>) => {
  const byFamily = new Map<string, ShopProduct>();
  for (const product of products) {
    const held = byFamily.get(product.sizelessSku);
    if (!held || (held.stock === 0 && product.stock !== 0)) {
      byFamily.set(product.sizelessSku, product);
    }
  }
  return [...byFamily.values()];
};

export const findSize = ({ products }: Shop, id: unknown) => products.find(({ _id }) => _id === id);
