/*
 * Composes one SVG frame of a look at a given time. The plan's ids are looked up and throw when
 * unknown, its products are sorted into an outfit, and the figure is set between the backdrop's
 * far and near layers. The room and the person share one camera, whose effect on a layer depends
 * on how near that layer is. A wash of air covers the whole before any mirroring, so it flips with
 * the rest.
 */
import { backdrops, footShadow, type Layer, STAGE, tints } from './backdrops';
import { drawFigure, type Outfit } from './figure';
import { pt } from './geometry';
import type { LookPlan } from './looks';
import { type Light, Sheet } from './paint';
import { type Person, people } from './people';
import { basics, type Product, products } from './wardrobe';

/** One frame of a look: the room, the person in it, and the camera. */

export const personOf = (id: string): Person => {
  const person = people.find(one => one.id === id);
  if (!person) throw new Error(`Nobody is called ${id}`);
  return person;
};
export const productOf = (id: string): Product => {
  const product = products.find(one => one.id === id);
  if (!product) throw new Error(`There is no product ${id}`);
  return product;
};

/** Worn from the inside out: trousers and skirts under tops, coats over all. */
const ORDER = { trousers: 0, skirt: 1, dress: 1, top: 2, coat: 3 };

export function outfitOf(look: Pick<LookPlan, 'products' | 'basics' | 'bag' | 'necklace'>): Outfit {
  const items = look.products.map(id => productOf(id).item);
  const garments = [
    ...(look.basics ?? []).map(name => basics[name]),
    ...items.flatMap(item => (item.kind === 'garment' ? [item.cut] : [])),
  ].sort((a, b) => ORDER[a.kind] - ORDER[b.kind]);
  // With a skirt, the second sort asks first whether a garment is the skirt, so a top and a skirt
  // come out as top, skirt. Without one, the ranks alone decide.
  const tucked = garments.some(garment => garment.kind === 'skirt');
  const shoe = items.find(item => item.kind === 'shoe');
  const bag = items.find(item => item.kind === 'bag');
  // A look without a shoe product gets a dark pump with heel 30.
  return {
    garments: tucked
      ? [...garments].sort(
          (a, b) =>
            Number(a.kind === 'skirt') - Number(b.kind === 'skirt') ||
            ORDER[a.kind] - ORDER[b.kind],
        )
      : garments,
    shoe: shoe?.shoe ?? { kind: 'pump', fabric: { colour: '#2b2228' }, heel: 30 },
    ...(bag && look.bag ? { bag: { ...bag.bag, ...look.bag } } : {}),
    ...(look.necklace ? { necklace: look.necklace } : {}),
  };
}

const LIGHT: Omit<Light, 'side'> = { shade: '#3a1a44', glow: '#fff1d6' };

export function drawLook(look: LookPlan, time: number): string {
  const sheet = new Sheet({ ...LIGHT, ...tints[look.backdrop], side: look.light });
  const { width, height } = STAGE;
  const person = personOf(look.person);
  const { pose, gaze } = look.motion(time);
  const close = look.size > 1.3;
  const { camera = 1 } = look;
  const push = 1 + 0.022 * camera * (1 - Math.cos(time * Math.PI * 2));
  const pan = Math.sin(time * Math.PI * 2) * 7 * camera;
  // At push 1.044, a layer with `near` 0.5 is scaled by 1.022 and one with 0 stays still. The
  // scaling is centred on the point (360, 620).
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
  // In a close-up the point 850 units above the feet lands at y 168 for any build: size 1.5 and
  // height 1 give feet at 1443, and 1443 - 1275 is 168.
  const feet = close ? 168 + 850 * look.size * person.build.height : 1184;
  const size = look.size * person.build.height;
  const shadow = close
    ? ''
    : footShadow(sheet, pt(360 - look.light * 26, feet + 2), 190) +
      footShadow(sheet, pt(360, feet), 110);
  const body =
    room(layers.filter(({ near }) => near <= 1)) +
    layer(
      1,
      `${shadow}<g transform="translate(360 ${feet}) scale(${size.toFixed(3)})">${drawFigure(sheet, person, outfitOf(look), pose, gaze)}</g>`,
    ) +
    room(layers.filter(({ near }) => near > 1));
  const air = sheet.gradient([
    [0, '#fff1d6', 0.1],
    [0.55, '#fff1d6', 0],
    [1, '#2a1230', 0.2],
  ]);
  const picture = `${body}<rect width="${width}" height="${height}" fill="${air}"/>`;
  // Mirroring maps x to `width - x`, so the light changes sides too.
  return sheet.wrap(
    width,
    height,
    look.mirror ? `<g transform="translate(${width} 0) scale(-1 1)">${picture}</g>` : picture,
  );
}
