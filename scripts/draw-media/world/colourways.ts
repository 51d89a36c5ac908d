import { darker, type Fabric, lighter } from '../ink/paint';
import { type Item, type Product, type ProductId, products } from './wardrobe';

/** The colours that the shop sorts its products by. */
export const COLOURS = {
  Black: '#2b2430',
  White: '#f4ede0',
  Beige: '#d9bf94',
  Brown: '#9a6b42',
  Red: '#c4402f',
  Pink: '#e58aa0',
  Yellow: '#e5a02c',
  Green: '#2f7a5c',
  Blue: '#35558a',
  Purple: '#9478c8',
};
type Colour = keyof typeof COLOURS;

/** The colours of each product. The first is the one in the wardrobe, which the looks wear. */
const RANGES: Readonly<Record<ProductId, readonly [Colour, ...Colour[]]>> = {
  'tilda-wrap-dress': ['Red', 'Blue', 'Green', 'Black', 'Pink'],
  'noor-slip-dress': ['Green', 'Black', 'Red', 'Beige', 'Purple'],
  'isla-pleated-dress': ['Yellow', 'Pink', 'Blue', 'Green'],
  'harbour-stripe-knit': ['Blue', 'Red', 'Green', 'Black'],
  'arbor-camp-shirt': ['Green', 'Blue', 'Black', 'Red'],
  'cloud-poplin-shirt': ['Blue', 'Pink', 'Green', 'Brown'],
  'ember-roll-neck': ['Red', 'White', 'Green', 'Blue', 'Yellow', 'Black'],
  'piper-gingham-blouse': ['Pink', 'Blue', 'Yellow', 'Green'],
  'dune-wide-trousers': ['Beige', 'Black', 'Green', 'Blue', 'Brown'],
  'canal-straight-jeans': ['Blue', 'Black', 'White'],
  'willow-pleated-skirt': ['Green', 'Pink', 'Black', 'Beige', 'Purple'],
  'quarter-check-trousers': ['Brown', 'Green', 'Blue', 'Red'],
  'camber-long-coat': ['Brown', 'Black', 'White', 'Red', 'Blue'],
  'ledger-blazer': ['Blue', 'Black', 'Brown', 'Green'],
  'halo-bomber': ['Purple', 'Black', 'Green', 'Pink', 'Yellow'],
  'fernway-trench': ['Green', 'Beige', 'Black', 'Blue'],
  'court-low-sneakers': ['White', 'Black', 'Pink', 'Blue', 'Yellow'],
  'solstice-sandals': ['Yellow', 'Black', 'Red', 'Purple'],
  'quarry-ankle-boots': ['Black', 'Brown', 'Beige', 'Green'],
  'crescent-bag': ['Red', 'Black', 'White', 'Green', 'Purple'],
  'market-tote': ['Brown', 'Black', 'Beige', 'Blue'],
  'velvet-hour-lipstick': ['Red', 'Pink', 'Brown', 'Purple'],
  'late-sun-perfume': ['Yellow', 'Pink'],
  'dewfall-serum': ['Green'],
};

/** In these the pattern takes the colour, and the ground stays light. */
const DYED_IN_PATTERN: readonly string[] = [
  'harbour-stripe-knit',
  'cloud-poplin-shirt',
  'piper-gingham-blouse',
];

const dye = (id: string, item: Item, colour: string): Item => {
  const cloth = (fabric: Fabric): Fabric =>
    DYED_IN_PATTERN.includes(id) ? { ...fabric, ink: colour } : { ...fabric, colour };
  switch (item.kind) {
    case 'garment': {
      const cut = { ...item.cut, fabric: cloth(item.cut.fabric) };
      const belt = darker(colour);
      if (cut.kind === 'dress' && cut.skirt.belt) {
        cut.skirt = { ...cut.skirt, belt };
      }
      if (cut.kind === 'skirt') {
        cut.belt = belt;
      }
      return { ...item, cut };
    }
    case 'shoe':
      return { ...item, shoe: { ...item.shoe, fabric: cloth(item.shoe.fabric) } };
    case 'bag':
      return { ...item, bag: { ...item.bag, fabric: cloth(item.bag.fabric) } };
    case 'beauty':
      return { ...item, colour };
  }
};

/** A tint of the colour, but a light product needs a ground that it stands out from. */
const getGround = (name: Colour) =>
  name === 'White' || name === 'Beige' ? '#dfe3ea' : lighter(COLOURS[name], 0.86);

/** A product in one colour. `styleId` is the product's id, which its first colour keeps as its own. */
type Colourway = Product & { styleId: string; colourName: Colour };

const getColourways = (product: (typeof products)[number]): Colourway[] =>
  RANGES[product.id].map((colourName, index) => ({
    ...product,
    styleId: product.id,
    colourName,
    ...(index > 0 && {
      id: `${product.id}-${colourName.toLowerCase()}`,
      ground: getGround(colourName),
      item: dye(product.id, product.item, COLOURS[colourName]),
    }),
  }));

const ranges = products.map(getColourways);

/** Every first colour, then every second one: a list of them shows no product twice in a row. */
export const colourways = Array.from(
  { length: Math.max(...ranges.map(({ length }) => length)) },
  (_, round) => ranges.flatMap(range => range[round] ?? []),
).flat();
