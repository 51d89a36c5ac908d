import type { Bag } from '../garments/bags';
import type { Garment } from '../garments/cloth';
import type { Shoe } from '../garments/shoes';
import type { Fabric } from '../ink/paint';

/** Everything that the shop sells. A packshot and a worn garment are drawn from the same entry. */

export type Item =
  | { kind: 'garment'; cut: Garment }
  | { kind: 'shoe'; shoe: Shoe }
  | { kind: 'bag'; bag: Pick<Bag, 'kind' | 'fabric' | 'metal'> }
  | { kind: 'beauty'; shape: 'lipstick' | 'perfume' | 'serum'; colour: string };
export type Product = {
  id: string;
  name: string;
  brand: BrandId;
  /** US dollars. */
  price: number;
  /** The ground of the packshot. */
  ground: string;
  item: Item;
};

/** `faces` are the looks that a brand's banner shows. */
export const brands = [
  {
    id: 'ostrelle',
    name: 'Ostrelle',
    mark: 'petals',
    colours: ['#b5452c', '#f6dcc0', '#7c2c22'],
    faces: ['mira-cafe-corner', 'paloma-greenhouse'],
  },
  {
    id: 'fennquill',
    name: 'Fennquill',
    mark: 'leaf',
    colours: ['#1f5c4a', '#f0d79c', '#8fc2a0'],
    faces: ['tobin-sea-wall', 'dario-last-train'],
  },
  {
    id: 'maravoy',
    name: 'Maravoy',
    mark: 'waves',
    colours: ['#23466e', '#f4ead8', '#e2785a'],
    faces: ['kiran-private-view', 'freya-errand-run'],
  },
  {
    id: 'tolvane',
    name: 'Tolvane',
    mark: 'arches',
    colours: ['#b07c46', '#fbf0dc', '#4a3328'],
    faces: ['odile-soft-studio', 'yuna-morning-walk'],
  },
  {
    id: 'brindlo',
    name: 'Brindlo',
    mark: 'dots',
    colours: ['#e2603f', '#ffe9c9', '#2c6e6b'],
    faces: ['joris-terracotta-steps', 'zola-sunday-in'],
  },
  {
    id: 'saffrelle',
    name: 'Saffrelle',
    mark: 'sun',
    colours: ['#e3a22f', '#fff3d8', '#a8392f'],
    faces: ['elif-gallery-day'],
  },
  {
    id: 'nuvary',
    name: 'Nuvary',
    mark: 'moon',
    colours: ['#6b5aa8', '#efe6fb', '#f2a0a6'],
    faces: ['imani-neon-night', 'zola-golden-roof'],
  },
  {
    id: 'ilmoss',
    name: 'Ilmoss',
    mark: 'stones',
    colours: ['#7a8f70', '#f3efe0', '#c98a74'],
    faces: ['yuna-fitting-room', 'paloma-greenhouse'],
  },
] as const;
export type Brand = (typeof brands)[number];
type BrandId = Brand['id'];

const cream: Fabric = { colour: '#efe2c8' };
const garment = (cut: Garment): Item => ({ kind: 'garment', cut });

export const products = [
  {
    id: 'tilda-wrap-dress',
    name: 'Tilda Wrap Dress',
    brand: 'ostrelle',
    price: 148,
    ground: '#f6e2d2',
    item: garment({
      kind: 'dress',
      fabric: { colour: '#bb472c', pattern: 'floral', ink: '#f4cda6', accent: '#fbeeda' },
      top: { neck: 'wrap', ease: 3, sleeve: { length: 0.5, wide: 8, puff: 3 } },
      skirt: { hem: 205, flare: 92, belt: '#8f3320' },
    }),
  },
  {
    id: 'noor-slip-dress',
    name: 'Noor Satin Slip Dress',
    brand: 'nuvary',
    price: 132,
    ground: '#dfeadf',
    item: garment({
      kind: 'dress',
      fabric: { colour: '#15795d', sheen: 0.7 },
      top: { neck: 'straps', ease: 1.5 },
      skirt: { hem: 165, flare: 80, slit: true },
    }),
  },
  {
    id: 'isla-pleated-dress',
    name: 'Isla Pleated Dress',
    brand: 'saffrelle',
    price: 176,
    ground: '#f8ebcd',
    item: garment({
      kind: 'dress',
      fabric: { colour: '#e5a02c', sheen: 0.2 },
      top: { neck: 'crew', ease: 3, sleeve: { length: 0.98, wide: 9, puff: 5, cuff: true } },
      skirt: { hem: 95, flare: 108, pleats: 13, belt: '#b56d1c' },
    }),
  },
  {
    id: 'harbour-stripe-knit',
    name: 'Harbour Stripe Knit',
    brand: 'maravoy',
    price: 78,
    ground: '#e6ebef',
    item: garment({
      kind: 'top',
      fabric: { colour: '#f6eedd', pattern: 'stripe', ink: '#28406b' },
      neck: 'boat',
      hem: 498,
      ease: 5,
      sleeve: { length: 0.95, wide: 3 },
    }),
  },
  {
    id: 'arbor-camp-shirt',
    name: 'Arbor Camp Shirt',
    brand: 'fennquill',
    price: 84,
    ground: '#e4ecdc',
    item: garment({
      kind: 'top',
      fabric: { colour: '#1f5c4a', pattern: 'leaf', ink: '#eab75e', accent: '#8fc2a0' },
      neck: 'camp',
      hem: 476,
      ease: 11,
      buttons: true,
      sleeve: { length: 0.42, wide: 9 },
    }),
  },
  {
    id: 'cloud-poplin-shirt',
    name: 'Cloud Poplin Shirt',
    brand: 'tolvane',
    price: 92,
    ground: '#f1e6da',
    item: garment({
      kind: 'top',
      fabric: { colour: '#e9f0f5', pattern: 'pinstripe', ink: '#7fa6c9' },
      neck: 'shirt',
      hem: 470,
      ease: 10,
      buttons: true,
      pocket: true,
      sleeve: { length: 0.95, wide: 6, cuff: true },
    }),
  },
  {
    id: 'ember-roll-neck',
    name: 'Ember Roll Neck',
    brand: 'brindlo',
    price: 96,
    ground: '#f5e1d5',
    item: garment({
      kind: 'top',
      fabric: { colour: '#d2603a', pattern: 'cable' },
      neck: 'turtle',
      hem: 505,
      ease: 5,
      sleeve: { length: 1, wide: 4, cuff: true },
    }),
  },
  {
    id: 'piper-gingham-blouse',
    name: 'Piper Gingham Blouse',
    brand: 'ostrelle',
    price: 69,
    ground: '#f8e0e2',
    item: garment({
      kind: 'top',
      fabric: { colour: '#fdf1ee', pattern: 'gingham', ink: '#d8476a' },
      neck: 'square',
      hem: 528,
      ease: 3,
      sleeve: { length: 0.42, wide: 1, puff: 12, cuff: true },
    }),
  },
  {
    id: 'dune-wide-trousers',
    name: 'Dune Wide Trousers',
    brand: 'tolvane',
    price: 118,
    ground: '#e9e3ea',
    item: garment({
      kind: 'trousers',
      fabric: cream,
      thigh: 7,
      knee: 15,
      hem: 35,
      crease: true,
      belt: '#6b4330',
    }),
  },
  {
    id: 'canal-straight-jeans',
    name: 'Canal Straight Jeans',
    brand: 'maravoy',
    price: 98,
    ground: '#efe7dc',
    item: garment({
      kind: 'trousers',
      fabric: { colour: '#4f74a3', pattern: 'denim' },
      thigh: 4,
      knee: 7,
      hem: 22,
      seams: '#e2a65a',
    }),
  },
  {
    id: 'willow-pleated-skirt',
    name: 'Willow Pleated Skirt',
    brand: 'ilmoss',
    price: 88,
    ground: '#ebece0',
    item: garment({
      kind: 'skirt',
      fabric: { colour: '#8ea583', sheen: 0.25 },
      hem: 185,
      flare: 98,
      pleats: 13,
      belt: '#6d8464',
    }),
  },
  {
    id: 'quarter-check-trousers',
    name: 'Quarter Check Trousers',
    brand: 'brindlo',
    price: 112,
    ground: '#ece4d8',
    item: garment({
      kind: 'trousers',
      fabric: { colour: '#9a7550', pattern: 'check', ink: '#54382a', accent: '#f0c27a' },
      thigh: 5,
      knee: 9,
      hem: 25,
      belt: '#2f2226',
    }),
  },
  {
    id: 'camber-long-coat',
    name: 'Camber Long Coat',
    brand: 'tolvane',
    price: 289,
    ground: '#f3e8d8',
    item: garment({
      kind: 'coat',
      fabric: { colour: '#c58d50' },
      lining: '#7d5230',
      hem: 205,
      ease: 9,
      flare: 24,
      open: 30,
      lapel: 26,
      collar: 'notch',
      sleeve: { length: 0.97, wide: 4 },
      pockets: true,
      buttons: '#5b3a22',
    }),
  },
  {
    id: 'ledger-blazer',
    name: 'Ledger Blazer',
    brand: 'maravoy',
    price: 198,
    ground: '#e3e6ec',
    item: garment({
      kind: 'coat',
      fabric: { colour: '#2c3657', pattern: 'pinstripe', ink: '#aab4d6' },
      lining: '#d2603a',
      hem: 412,
      ease: 9,
      flare: 13,
      open: 22,
      lapel: 24,
      collar: 'notch',
      sleeve: { length: 0.97, wide: 4 },
      pockets: true,
      buttons: '#e0bf78',
    }),
  },
  {
    id: 'halo-bomber',
    name: 'Halo Bomber',
    brand: 'nuvary',
    price: 154,
    ground: '#ece5f4',
    item: garment({
      kind: 'coat',
      fabric: { colour: '#a78bd8', sheen: 0.5 },
      lining: '#f2a25c',
      hem: 492,
      ease: 14,
      flare: 14,
      open: 24,
      lapel: 8,
      collar: 'rib',
      sleeve: { length: 0.97, wide: 4, puff: 6, cuff: true },
    }),
  },
  {
    id: 'fernway-trench',
    name: 'Fernway Trench',
    brand: 'fennquill',
    price: 246,
    ground: '#e7ebdc',
    item: garment({
      kind: 'coat',
      fabric: { colour: '#69774a' },
      lining: '#c9a860',
      hem: 235,
      ease: 10,
      flare: 26,
      open: 27,
      lapel: 30,
      collar: 'notch',
      sleeve: { length: 0.97, wide: 5, cuff: true },
      pockets: true,
      buttons: '#3a2a22',
    }),
  },
  {
    id: 'court-low-sneakers',
    name: 'Court Low Sneakers',
    brand: 'brindlo',
    price: 89,
    ground: '#e0e8e6',
    item: {
      kind: 'shoe',
      shoe: { kind: 'sneaker', fabric: { colour: '#f4ede0' }, sole: '#ffffff' },
    },
  },
  {
    id: 'solstice-sandals',
    name: 'Solstice Heeled Sandals',
    brand: 'saffrelle',
    price: 124,
    ground: '#f9ead2',
    item: {
      kind: 'shoe',
      shoe: { kind: 'sandal', heel: 36, fabric: { colour: '#dc9a2e' }, sole: '#8a4d22' },
    },
  },
  {
    id: 'quarry-ankle-boots',
    name: 'Quarry Ankle Boots',
    brand: 'ilmoss',
    price: 168,
    ground: '#efe0de',
    item: {
      kind: 'shoe',
      shoe: { kind: 'boot', heel: 22, shaft: 0.34, fabric: { colour: '#4a2029', sheen: 0.5 } },
    },
  },
  {
    id: 'crescent-bag',
    name: 'Crescent Shoulder Bag',
    brand: 'nuvary',
    price: 136,
    ground: '#f9e1da',
    item: {
      kind: 'bag',
      bag: { kind: 'moon', fabric: { colour: '#d9432f', sheen: 0.4 }, metal: '#e8c069' },
    },
  },
  {
    id: 'market-tote',
    name: 'Market Tote',
    brand: 'fennquill',
    price: 112,
    ground: '#eee6d6',
    item: { kind: 'bag', bag: { kind: 'tote', fabric: { colour: '#b5713c' }, metal: '#f0d79c' } },
  },
  {
    id: 'velvet-hour-lipstick',
    name: 'Velvet Hour Lipstick',
    brand: 'ostrelle',
    price: 24,
    ground: '#f9dfdd',
    item: { kind: 'beauty', shape: 'lipstick', colour: '#c42c3f' },
  },
  {
    id: 'late-sun-perfume',
    name: 'Late Sun Eau de Parfum',
    brand: 'saffrelle',
    price: 96,
    ground: '#f9ecd0',
    item: { kind: 'beauty', shape: 'perfume', colour: '#e59a34' },
  },
  {
    id: 'dewfall-serum',
    name: 'Dewfall Face Serum',
    brand: 'ilmoss',
    price: 42,
    ground: '#e2ebdf',
    item: { kind: 'beauty', shape: 'serum', colour: '#5f8f78' },
  },
] as const satisfies readonly Product[];

export type ProductId = (typeof products)[number]['id'];

/** Plain pieces that complete an outfit and are not for sale. */
export const basics = {
  tee: {
    kind: 'top',
    fabric: { colour: '#f7f2e8' },
    neck: 'crew',
    hem: 522,
    ease: 3,
    sleeve: { length: 0.4, wide: 3 },
  },
  blackTee: {
    kind: 'top',
    fabric: { colour: '#2b2430' },
    neck: 'crew',
    hem: 522,
    ease: 3,
    sleeve: { length: 0.4, wide: 3 },
  },
} satisfies Record<string, Garment>;
