import type { ProductRecord } from '@/api/records/catalogue';
import { FAMILY_FIELD_NAMES, SIZE_FIELD_NAMES } from '@/api/records/content';

// A product comes as one flat record, or inside a post, a cart line or an order item. These lists
// say which of its fields belong to the size that a customer buys, and which to the product that all
// its sizes share.

/** Only an order's item tells of the customer's own video. */
export const SIZE_KEYS = ['id', '_id', ...SIZE_FIELD_NAMES.filter(name => name !== 'videoPostId')];

export const SIZELESS_KEYS = ['sizelessSku', ...FAMILY_FIELD_NAMES];

export const ORDER_ITEM_SIZE_KEYS = [
  'id',
  'wish',
  'size',
  'blurHash',
  'image',
  'stock',
  'description',
  'sizelessSku',
  'volumeValue',
  'volumeUnit',
  'videoPostId',
] as const satisfies readonly (keyof ProductRecord)[];

export const ORDER_ITEM_SIZELESS_KEYS = [
  'sizelessSku',
  'color',
  'brand',
  'brandName',
  'itemBrand',
] as const satisfies readonly (keyof ProductRecord)[];

type Fields = Readonly<Record<string, unknown>>;

/** Copies the listed fields that the record has. */
export const pick = (record: Fields, keys: readonly string[]) => {
  const picked: Record<string, unknown> = {};
  for (const key of keys) {
    if (Object.hasOwn(record, key)) {
      picked[key] = record[key];
    }
  }
  return picked;
};
