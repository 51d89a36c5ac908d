/*
 * Turns the plan of a look and a moment in time into one SVG frame. The plan's ids become a person
 * and an outfit, its motion gives the pose and gaze, and the backdrop gives layers that are split
 * into those behind the person and those in front. One sheet carries the light and is passed along
 * to the drawing helpers, and the finished markup goes through its `wrap` last. An id that matches
 * nothing stops the frame with an error.
 */
import { backdrops, tints, walls } from '../backdrops/backdrops';
import { footShadow, type Layer, STAGE } from '../backdrops/stage';
import { drawFigure, type Outfit } from '../figure/figure';
import { pt } from '../ink/geometry';
import { type Light, Sheet } from '../ink/paint';
import type { LookPlan } from '../world/looks';
import { type Person, people } from '../world/people';
import { basics, type Product, products } from '../world/wardrobe';

/** One frame of a look: the room, the person in it, and the camera. */

export const personOf = (id: string): Person => {
  const person = people.find(one => one.id === id);
  if (!person) {
    throw new Error(`Nobody is called ${id}`);
  }
  return person;
};
const productOf = (id: string): Product => {
  const product = products.find(one => one.id === id);
  if (!product) {
    throw new Error(`There is no product ${id}`);
  }
  return product;
};

/** Worn from the inside out: tops over trousers but tucked into skirts, coats over all. */
const ORDER = { trousers: 0, top: 1, skirt: 2, dress: 2, coat: 3 };
const TUCKED = 541;

/**
 * Basics come before products in the list and the sort is stable, so of two garments of one kind
 * the basic stays first. With a top and a skirt, the top gets hem 541 and rank 1, and the skirt
 * follows with rank 2. A bag needs both a bag product and `look.bag`, whose fields win.
 */
export function outfitOf(look: Pick<LookPlan, 'products' | 'basics' | 'bag' | 'necklace'>): Outfit {
  const items = look.products.map(id => productOf(id).item);
  const garments = [
    ...(look.basics ?? []).map(name => basics[name]),
    ...items.flatMap(item => (item.kind === 'garment' ? [item.cut] : [])),
  ];
  const skirt = garments.some(garment => garment.kind === 'skirt');
  const shoe = items.find(item => item.kind === 'shoe');
  const bag = items.find(item => item.kind === 'bag');
  if (!shoe) {
    throw new Error('Nobody goes barefoot');
  }
  return {
    garments: garments
      .map(garment => (skirt && garment.kind === 'top' ? { ...garment, hem: TUCKED } : garment))
      .sort((a, b) => ORDER[a.kind] - ORDER[b.kind]),
    shoe: shoe.shoe,
    ...(bag && look.bag ? { bag: { ...bag.bag, ...look.bag } } : {}),
    ...(look.necklace ? { necklace: look.necklace } : {}),
  };
}

const LIGHT: Omit<Light, 'side'> = { shade: '#3a1a44', glow: '#fff1d6' };

/** The person's shadow on the wall behind them, down to where the floor begins. */
function wallShadow(sheet: Sheet, floor: number): string {
  const { side } = sheet.light;
  // The matrix ignores the source's colours and keeps 0.17 of its alpha, so the figure becomes a
  // flat, faint silhouette.
  const dark = sheet.define(
    id =>
      `<filter id="${id}" x="0" y="0" width="1" height="1"><feColorMatrix values="0 0 0 0 .3  0 0 0 0 .12  0 0 0 0 .24  0 0 0 .17 0"/></filter>`,
  );
  const wall = sheet.clip(`M-200 -200H920V${floor}H-200Z`);
  return `<g clip-path="${wall}"><use href="#person" x="${-side * 104}" y="22" filter="${dark}"/></g>`;
}

export function drawLook(look: LookPlan, time: number): string {
  const sheet = new Sheet({ ...LIGHT, ...tints[look.backdrop], side: look.light });
  const { width, height } = STAGE;
  const person = personOf(look.person);
  const { pose, gaze } = look.motion(time);
  const close = look.size > 1.3;
  const { camera = 1 } = look;
  // Time 0 and time 1 give the same camera, so a loop closes. With `camera` 1, time 0.5 gives a
  // push of 1.044 and time 0.25 a pan of 7.
  const push = 1 + 0.022 * camera * (1 - Math.cos(time * Math.PI * 2));
  const pan = Math.sin(time * Math.PI * 2) * 7 * camera;
  const layer = (near: number, body: string) => {
    const zoom = 1 + (push - 1) * near;
    return `<g transform="translate(${(360 + pan * near).toFixed(2)} 620) scale(${zoom.toFixed(4)}) translate(-360 -620)">${body}</g>`;
  };
  const room = (layers: readonly Layer[]) => {
    const body = layers.map(({ near, body: part }) => layer(near, part)).join('');
    return close
      ? `<g transform="translate(360 560) scale(1.16) translate(-360 -500)">${body}</g>`
      : body;
  };
  const layers = backdrops[look.backdrop](sheet, time);
  const feet = close ? 168 + 850 * look.size * person.build.height : 1184;
  const size = look.size * person.build.height;
  const shadow = close
    ? ''
    : footShadow(sheet, pt(360 - look.light * 26, feet + 2), 190) +
      footShadow(sheet, pt(360, feet), 110);
  // The wall shadow draws this group again by its id, so the two must keep the same name.
  const figure = `<g id="person" transform="translate(360 ${feet}) scale(${size.toFixed(3)})">${drawFigure(sheet, person, outfitOf(look), pose, gaze)}</g>`;
  // Close-ups enlarge the room, which moves the foot of the wall too: (1004 - 500) * 1.16 + 560 is
  // about 1144.
  const cast = walls.has(look.backdrop) ? wallShadow(sheet, close ? 1144 : 1004) : '';
  const body =
    room(layers.filter(({ near }) => near <= 1)) +
    layer(1, cast + shadow + figure) +
    room(layers.filter(({ near }) => near > 1));
  const air = sheet.gradient([
    [0, '#fff1d6', 0.1],
    [0.55, '#fff1d6', 0],
    [1, '#2a1230', 0.2],
  ]);
  const picture = `${body}<rect width="${width}" height="${height}" fill="${air}"/>`;
  return sheet.wrap(
    width,
    height,
    look.mirror ? `<g transform="translate(${width} 0) scale(-1 1)">${picture}</g>` : picture,
  );
}
