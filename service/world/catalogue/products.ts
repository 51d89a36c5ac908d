import type { Gender } from '@/api/records/social';
import { aProduct, type FlatProductRecord } from '../../builders/aProduct';
import { blurHashOf } from '../../builders/blurHash';
import { addressOf } from '../../builders/clip';
import * as drawn from '../../media/manifest';
import type { MediaProduct } from '../../media/types';
import { type SizeField, STYLES } from './styles';

/** What searches filter and sort by. A product that a test adds may lack any of it. */
type Facts = {
  /** The same for all colours of a product. */
  styleId: string;
  gender: readonly Gender[];
  /** The department, and the two levels below it. */
  category: string;
  subCategory: string;
  subCategory2: string;
  /** The filter that `size` belongs to. Shoes, bags and beauty have none. */
  sizeField: SizeField;
  /** Skin concerns. Only beauty has them. */
  concerns: readonly string[];
  colorHex: string;
  createdAt: string;
};

/** One size of a product in one colour. */
export type ShopProduct = FlatProductRecord & Partial<Facts>;

const DAY = 86_400_000;

/** Some sizes are sold out, some are down to the last one. */
const stockOf = (product: number, size: number) => [12, 7, 1, 0, 5][(product + size) % 5] ?? 0;

const createSizes = (product: MediaProduct, index: number): ShopProduct[] => {
  const { id, styleId, brandId, colourName } = product;
  const style = STYLES[styleId];
  if (!style) {
    throw new Error(`The drawing ${id} has no style`);
  }
  const { gender, sizeField, concerns } = style;
  const [category, subCategory, subCategory2] = style.place;
  const facts = {
    ...{ styleId, gender, category, subCategory, subCategory2, sizeField, concerns },
    colorHex: drawn.colours.find(({ name }) => name === colourName)?.hex,
    createdAt: new Date(Date.now() - ((index * 29) % 101) * DAY).toISOString(),
  };
  const family = {
    sizelessSku: id,
    image: addressOf(product.picture),
    blurHash: blurHashOf(product.colour),
    description: product.name,
    brandId,
    brandName: drawn.brands.find(brand => brand.id === brandId)?.name,
    color: colourName,
    tags: style.info.tags,
    hasProductInfo: true,
    hasRelatedItems: drawn.products.some(other => other.styleId === styleId && other.id !== id),
    hasBoughtNo: 18 + ((index * 37) % 140),
  };
  const isReduced = id === styleId ? index % 4 === 1 : index % 7 === 1;
  return style.sizes.map(({ priceFactor = 1, ...size }, sizeIndex) => {
    const rrp = product.price * priceFactor;
    return {
      ...aProduct({
        _id: `${id}-${size.size.toLowerCase().replace(' ', '-')}`,
        ...family,
        ...size,
        stock: stockOf(index, sizeIndex),
        rrp,
        specialPrice: isReduced ? Math.round(rrp * 0.8) : null,
      }),
      ...facts,
    };
  });
};

/** Every size of every product, those of one product together. */
export const createProducts = () => drawn.products.flatMap(createSizes);
