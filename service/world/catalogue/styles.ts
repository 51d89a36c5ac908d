import type { ProductSizelessRecord } from '@/api/records/catalogue';
import type { Gender } from '@/api/records/social';

/** The filter that a product's sizes belong to. */
export type SizeField = 'topSize' | 'bottomSize' | 'jeansSize';

type Size = { size: string; volumeValue?: number; volumeUnit?: string; priceFactor?: number };
type Sizing = { sizes: readonly Size[]; sizeField?: SizeField };

const named = (...sizes: string[]) => sizes.map(size => ({ size }));
const millilitres = (volumeValue: number, priceFactor: number): Size => ({
  size: `${volumeValue}ml`,
  volumeValue,
  volumeUnit: 'ml',
  priceFactor,
});

const LETTERS = named('XS', 'S', 'M', 'L', 'XL');
const TOPS: Sizing = { sizes: LETTERS, sizeField: 'topSize' };
const COATS: Sizing = { sizes: named('S', 'M', 'L'), sizeField: 'topSize' };
const BOTTOMS: Sizing = { sizes: LETTERS, sizeField: 'bottomSize' };
const JEANS: Sizing = { sizes: named('26', '28', '30', '32', '34'), sizeField: 'jeansSize' };
const SHOES: Sizing = { sizes: named('6', '7', '8', '9', '10') };
const ONE_SIZE: Sizing = { sizes: named('One size') };
const BOTTLES: Sizing = { sizes: [millilitres(30, 1), millilitres(50, 1.5)] };

/** What a product is, whatever its colour. */
export type Style = Sizing & {
  gender: readonly Gender[];
  /** The department, the category in it, and the subcategory in that. */
  place: readonly [string, string, string];
  concerns?: readonly string[];
  info: Partial<ProductSizelessRecord>;
};

const WOMEN = ['female'] as const;
const MEN = ['male'] as const;
const ALL = ['female', 'male'] as const;

const WASH = 'Wash cold with like colors and dry flat.';
const DRY_CLEAN = 'Dry clean only. Air it on a wide hanger between wears.';
const LEATHER = 'Wipe with a soft cloth and feed the leather twice a year.';

const cloth = (about: string, material: string, instructions: string, ...tags: string[]) => ({
  about,
  material,
  instructions,
  tags,
});

/** By the `styleId` of the drawings. */
export const STYLES: Readonly<Record<string, Style>> = {
  'tilda-wrap-dress': {
    ...TOPS,
    gender: WOMEN,
    place: ['Clothing', 'Dresses', 'Midi dresses'],
    info: cloth(
      'A true wrap dress in a small blossom print, with puffed half sleeves and a skirt that swings.',
      '100% viscose',
      WASH,
      'Floral',
      'Wrap',
      'Wedding guest',
    ),
  },
  'noor-slip-dress': {
    ...TOPS,
    gender: WOMEN,
    place: ['Clothing', 'Dresses', 'Evening dresses'],
    info: cloth(
      'Cut on the bias from heavy satin, with fine straps and a slit to the knee.',
      '100% silk satin',
      DRY_CLEAN,
      'Satin',
      'Evening',
    ),
  },
  'isla-pleated-dress': {
    ...TOPS,
    gender: WOMEN,
    place: ['Clothing', 'Dresses', 'Maxi dresses'],
    info: cloth(
      'Long sleeves, a belted waist and pleats down to the ankle that keep their edge.',
      '100% recycled polyester',
      WASH,
      'Pleated',
      'Recycled',
    ),
  },
  'harbour-stripe-knit': {
    ...TOPS,
    gender: WOMEN,
    place: ['Clothing', 'Tops', 'Knitwear'],
    info: cloth(
      'A boat-neck sweater in a dense cotton knit that holds its shape.',
      '100% organic cotton',
      WASH,
      'Striped',
      'Organic',
    ),
  },
  'arbor-camp-shirt': {
    ...TOPS,
    gender: MEN,
    place: ['Clothing', 'Tops', 'Shirts'],
    info: cloth(
      'A boxy short-sleeved shirt with an open collar and a hand-drawn leaf print.',
      '55% linen, 45% viscose',
      WASH,
      'Printed',
      'Vacation',
    ),
  },
  'cloud-poplin-shirt': {
    ...TOPS,
    gender: ALL,
    place: ['Clothing', 'Tops', 'Shirts'],
    info: cloth(
      'Crisp poplin with a fine stripe, cut roomy enough to wear open over a tee.',
      '100% cotton poplin',
      WASH,
      'Striped',
      'Office',
    ),
  },
  'ember-roll-neck': {
    ...TOPS,
    gender: ALL,
    place: ['Clothing', 'Tops', 'Knitwear'],
    info: cloth(
      'A cable knit with a deep roll neck, soft enough to wear on bare skin.',
      '90% merino wool, 10% cashmere',
      WASH,
      'Cable knit',
      'Warm',
    ),
  },
  'piper-gingham-blouse': {
    ...TOPS,
    gender: WOMEN,
    place: ['Clothing', 'Tops', 'Blouses'],
    info: cloth(
      'A square neck and full sleeves in yarn-dyed gingham. It ends at the waist.',
      '100% cotton',
      WASH,
      'Gingham',
      'Cropped',
    ),
  },
  'dune-wide-trousers': {
    ...BOTTOMS,
    gender: ALL,
    place: ['Clothing', 'Bottoms', 'Trousers'],
    info: cloth(
      'High-waisted, with a pressed crease and a leg that falls straight. The belt comes with them.',
      '60% lyocell, 40% linen',
      WASH,
      'Wide leg',
      'Office',
    ),
  },
  'canal-straight-jeans': {
    ...JEANS,
    gender: ALL,
    place: ['Clothing', 'Bottoms', 'Jeans'],
    info: cloth(
      'Mid-rise jeans in firm denim that softens with every wash.',
      '99% organic cotton, 1% elastane',
      WASH,
      'Denim',
      'Organic',
    ),
  },
  'willow-pleated-skirt': {
    ...BOTTOMS,
    gender: WOMEN,
    place: ['Clothing', 'Bottoms', 'Skirts'],
    info: cloth(
      'A midi skirt with knife pleats and a slight sheen, on a soft waistband.',
      '100% recycled polyester',
      WASH,
      'Pleated',
      'Recycled',
    ),
  },
  'quarter-check-trousers': {
    ...BOTTOMS,
    gender: ALL,
    place: ['Clothing', 'Bottoms', 'Trousers'],
    info: cloth(
      'Tapered trousers in a brushed check, lined to the knee.',
      '70% wool, 30% cotton',
      DRY_CLEAN,
      'Checked',
      'Tailored',
    ),
  },
  'camber-long-coat': {
    ...COATS,
    gender: WOMEN,
    place: ['Clothing', 'Outerwear', 'Coats'],
    info: cloth(
      'A calf-length coat with wide lapels, deep pockets and room for a sweater.',
      '80% wool, 20% cashmere',
      DRY_CLEAN,
      'Wool',
      'Warm',
    ),
  },
  'ledger-blazer': {
    ...COATS,
    gender: ALL,
    place: ['Clothing', 'Outerwear', 'Blazers'],
    info: cloth(
      'A relaxed pinstripe blazer with brass buttons and a bright lining.',
      '100% wool',
      DRY_CLEAN,
      'Pinstripe',
      'Tailored',
    ),
  },
  'halo-bomber': {
    ...COATS,
    gender: ALL,
    place: ['Clothing', 'Outerwear', 'Jackets'],
    info: cloth(
      'A short, lightly padded jacket with ribbed edges and a glossy shell.',
      '100% recycled nylon',
      WASH,
      'Padded',
      'Recycled',
    ),
  },
  'fernway-trench': {
    ...COATS,
    gender: MEN,
    place: ['Clothing', 'Outerwear', 'Coats'],
    info: cloth(
      'Tightly woven gabardine that keeps a shower out, with horn buttons.',
      '100% cotton gabardine',
      DRY_CLEAN,
      'Water-repellent',
    ),
  },
  'court-low-sneakers': {
    ...SHOES,
    gender: ALL,
    place: ['Shoes', 'Sneakers', 'Low tops'],
    info: cloth(
      'Plain leather sneakers on a stitched sole. They run true to size.',
      'Leather, natural rubber',
      LEATHER,
      'Leather',
      'Everyday',
    ),
  },
  'solstice-sandals': {
    ...SHOES,
    gender: WOMEN,
    place: ['Shoes', 'Sandals', 'Heeled sandals'],
    info: cloth(
      'Two soft straps and an ankle buckle on a block heel of three inches.',
      'Leather, stacked wood',
      LEATHER,
      'Block heel',
      'Wedding guest',
    ),
  },
  'quarry-ankle-boots': {
    ...SHOES,
    gender: ALL,
    place: ['Shoes', 'Boots', 'Ankle boots'],
    info: cloth(
      'Polished pull-on boots with a low heel and a sole that can be renewed.',
      'Calf leather',
      LEATHER,
      'Leather',
    ),
  },
  'crescent-bag': {
    ...ONE_SIZE,
    gender: WOMEN,
    place: ['Accessories', 'Bags', 'Shoulder bags'],
    info: cloth(
      'It sits under the arm and holds a phone, keys and a lipstick.',
      'Glazed leather, brass',
      LEATHER,
      'Leather',
      'Evening',
    ),
  },
  'market-tote': {
    ...ONE_SIZE,
    gender: ALL,
    place: ['Accessories', 'Bags', 'Totes'],
    info: cloth(
      'An unlined tote with an inner pocket and room for a 14-inch laptop.',
      'Vegetable-tanned leather',
      LEATHER,
      'Leather',
      'Everyday',
    ),
  },
  'velvet-hour-lipstick': {
    ...ONE_SIZE,
    gender: WOMEN,
    place: ['Beauty', 'Makeup', 'Lipstick'],
    concerns: ['Dryness'],
    info: {
      tags: ['Vegan', 'Refillable'],
      about: 'A creamy lipstick that sets to a soft matte and stays through dinner.',
      coverage: 'Full',
      finish: 'Matte',
      formulation: 'Stick',
      highlightedIngredients: 'Shea butter, jojoba oil',
      ingredients: 'Castor seed oil, shea butter, jojoba oil, candelilla wax, mica, iron oxides.',
      instructions: 'Apply from the center of the lips outwards. Blot, and apply again.',
    },
  },
  'late-sun-perfume': {
    ...BOTTLES,
    gender: ALL,
    place: ['Beauty', 'Fragrance', 'Eau de parfum'],
    concerns: ['Sensitivity'],
    info: {
      tags: ['Warm', 'Refillable'],
      about: 'Bitter orange and neroli that settle into amber and cedar.',
      formulation: 'Spray',
      other: 'It lasts about eight hours.',
      ingredients: 'Alcohol denat., fragrance, water, limonene, linalool.',
      instructions: 'Spray on the wrists and the neck, and let it dry without rubbing.',
    },
  },
  'dewfall-serum': {
    ...BOTTLES,
    gender: ALL,
    place: ['Beauty', 'Skincare', 'Serums'],
    concerns: ['Dryness', 'Dullness', 'Fine lines', 'Redness'],
    info: {
      tags: ['Vegan', 'Fragrance-free'],
      about: 'A light serum that binds water in the skin and calms it.',
      skinType: ['Normal', 'Dry', 'Combination', 'Sensitive'],
      formulation: 'Liquid',
      keyBenefits: 'Hydrates, soothes, evens the tone',
      highlightedIngredients: 'Hyaluronic acid, niacinamide',
      ingredients:
        'Water, glycerin, niacinamide, sodium hyaluronate, panthenol, green tea extract.',
      instructions: 'Press three drops into damp skin, morning and evening, before your cream.',
    },
  },
};
