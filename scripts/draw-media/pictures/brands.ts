/*
 * Composes portraits, brand marks, banners and covers, each as a complete SVG. Every drawing
 * function opens its own sheet, draws into it and wraps it at the end, so no state passes from one
 * picture to the next. Figures are dressed by way of a look, which names the person and the
 * outfit. Portraits, marks and banners have a fixed view that is merely scaled to the wanted size,
 * while a cover works out its view from the proportions asked for.
 */
import { backdrops } from '../backdrops/backdrops';
import { STAGE } from '../backdrops/stage';
import { drawFigure } from '../figure/figure';
import { lean, posing } from '../figure/motion';
import { lighter, Sheet } from '../ink/paint';
import type { Scene } from '../world/departments';
import { looks } from '../world/looks';
import type { Person } from '../world/people';
import type { Brand } from '../world/wardrobe';
import { outfitOf, personOf } from './look';

/** Portraits, brand marks and banners, and the covers of collections. */

const light = { side: 1, shade: '#3a1a44', glow: '#fff1d6' } as const;
/**
 * A calm, open-eyed face for portraits, which replace `turn` with their own.
 */
const still = { turn: 0, nod: 0, blink: 0, smile: 0.9, sway: 0.1 };

export function drawPortrait(person: Person, width: number, height: number): string {
  const sheet = new Sheet(light);
  // The first look in the list that belongs to the person supplies the clothes, so the order of
  // `looks` matters here.
  const look = looks.find(one => one.person === person.id);
  if (!look) {
    throw new Error(`${person.id} wears nothing`);
  }
  // Spreads the portraits over both directions without chance: "mira" has four letters and gives
  // -1, "tobin" has five and gives 1.
  const side = person.id.length % 2 ? 1 : -1;
  const stance = lean(side, { turn: side * 16, look: side * 12 });
  const { pose } = posing([{ at: 0, stance }])(0);
  const head = { x: side * 7, y: -788 };
  const body =
    `<rect x="-400" y="-1100" width="800" height="800" fill="${person.backdrop}"/>` +
    `<circle cx="${head.x + 30}" cy="${head.y - 10}" r="118" fill="${lighter(person.backdrop, 0.45)}"/>` +
    drawFigure(sheet, person, outfitOf(look), pose, {
      ...still,
      turn: side * 12,
    });
  // The view is a square of 232 units around the head. For a `side` of -1 the head is at -7, -788,
  // so the view starts at -123, -904.
  return sheet.wrap(width, height, body, `${head.x - 116} ${head.y - 116} 232 232`);
}

const ring = (count: number, draw: (turn: number, index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw((360 / count) * i, i)).join('');

/** Marks are drawn within 100 units around the middle. */
function glyph({ mark, colours }: Brand): string {
  // The first colour is skipped because `drawMark` and `drawBanner` use it as the ground. The
  // leaf's veins take it on purpose, so they look cut out of the leaf.
  const [, pale, accent] = colours;
  switch (mark) {
    case 'petals':
      return `${ring(6, turn => `<path d="M0 -6C24 -22 20 -54 0 -66C-20 -54 -24 -22 0 -6Z" fill="${pale}" transform="rotate(${turn})"/>`)}<circle r="9" fill="${accent}"/>`;
    case 'leaf':
      return `<path d="M0 64C-52 26 -46 -34 0 -66C46 -34 52 26 0 64Z" fill="${pale}"/><path d="M0 74V-30M0 34L26 8M0 34L-26 8M0 8L20 -14M0 8L-20 -14" stroke="${colours[0]}" stroke-width="6" stroke-linecap="round" fill="none"/>`;
    case 'waves':
      return `<circle cy="-22" r="26" fill="${accent}"/><path d="M-60 14q15 -18 30 0t30 0t30 0t30 0M-60 40q15 -18 30 0t30 0t30 0t30 0" fill="none" stroke="${pale}" stroke-width="10" stroke-linecap="round"/>`;
    case 'arches':
      return `<g fill="none" stroke="${pale}" stroke-width="11"><path d="M-52 50V0a52 52 0 0 1 104 0V50M-30 50V2a30 30 0 0 1 60 0V50"/></g><path d="M-10 50V6a10 10 0 0 1 20 0V50Z" fill="${accent}"/>`;
    case 'dots':
      // Nine dots in a square: where i + j is even, at the corners and in the middle, they are
      // large and pale, and the other four are small and in the accent colour.
      return [-38, 0, 38]
        .flatMap((x, i) =>
          [-38, 0, 38].map(
            (y, j) =>
              `<circle cx="${x}" cy="${y}" r="${(i + j) % 2 ? 11 : 17}" fill="${(i + j) % 2 ? accent : pale}"/>`,
          ),
        )
        .join('');
    case 'sun':
      return `${ring(12, turn => `<path d="M-5 -40L0 -66L5 -40Z" fill="${pale}" transform="rotate(${turn})"/>`)}<circle r="32" fill="${pale}"/><path d="M-32 0a32 32 0 0 0 64 0Z" fill="${accent}"/>`;
    case 'moon':
      return `<path d="M18 -60A62 62 0 1 0 56 30A50 50 0 1 1 18 -60Z" fill="${pale}"/><circle cx="34" cy="-22" r="10" fill="${accent}"/>`;
    case 'stones':
      return `<ellipse cy="42" rx="56" ry="19" fill="${pale}"/><ellipse cx="5" cy="6" rx="40" ry="17" fill="${accent}"/><ellipse cx="-3" cy="-26" rx="25" ry="14" fill="${pale}"/><circle cx="2" cy="-53" r="10" fill="${accent}"/>`;
  }
}

/**
 * The ground fills the square right into its corners; the round shape is made later, when the
 * picture is saved.
 */
export function drawMark(brand: Brand, width: number, height: number): string {
  const sheet = new Sheet(light);
  const ground = sheet.gradient(
    [
      [0, lighter(brand.colours[0], 0.12)],
      [1, brand.colours[0]],
    ],
    60,
  );
  return sheet.wrap(
    width,
    height,
    `<rect x="-100" y="-100" width="200" height="200" fill="${ground}"/>${glyph(brand)}`,
    '-100 -100 200 200',
  );
}

/** People who wear a brand stand before its colours and its mark. */
export function drawBanner(brand: Brand, width: number, height: number): string {
  const sheet = new Sheet(light);
  const [ground, pale, accent] = brand.colours;
  // The order follows `faces`, and an id without a look is passed over silently.
  const worn = brand.faces.flatMap(id => looks.filter(look => look.id === id));
  const people = worn.map((look, i) => {
    const person = personOf(look.person);
    const side = i ? -1 : 1;
    const { pose, gaze } = look.motion(0.02);
    // Two people stand at 660 and 875; one alone moves 90 to the right, to 750, nearer the middle
    // of the pale circle.
    const x = 660 + i * 215 - (worn.length === 1 ? -90 : 0);
    // The origin lies at 1010, far below the view's 480 units, so just the upper body shows. The
    // gaze is damped, then turned by 4 towards opposite sides: a turn of 10 becomes 10 for the
    // first person and 2 for the second.
    return `<g transform="translate(${x} ${1010 + i * 16}) scale(1.12)">${drawFigure(sheet, person, outfitOf(look), pose, { ...gaze, blink: 0, turn: gaze.turn * 0.6 + side * 4 })}</g>`;
  });
  return sheet.wrap(
    width,
    height,
    `<rect width="1080" height="480" fill="${sheet.gradient(
      [
        [0, lighter(ground, 0.16)],
        [1, ground],
      ],
      20,
    )}"/>` +
      `<circle cx="770" cy="330" r="300" fill="${pale}" opacity=".92"/><circle cx="1010" cy="90" r="120" fill="${accent}" opacity=".85"/>` +
      `<g transform="translate(236 240) scale(1.75)">${glyph(brand)}</g>${people.join('')}`,
    '0 0 1080 480',
  );
}

/** A group in a room, cut at the hips, as a wide picture. A narrower one loses its sides, a flatter one its bottom. */
export function drawCover(scene: Scene, width: number, height: number): string {
  const sheet = new Sheet(light);
  const group = scene.looks.flatMap(id => looks.filter(look => look.id === id));
  const step = group.length > 2 ? 270 : 320;
  const figures = group.map((look, i) => {
    const person = personOf(look.person);
    // Centres the group on 360: two people stand at 200 and 520, three at 90, 360 and 630.
    const x = 360 + (i - (group.length - 1) / 2) * step;
    const { pose, gaze } = look.motion(0.02);
    // Since 918 is 850 * 1.08, a point 850 units up the figure lands at 318 whatever the person's
    // height, which keeps the heads level. Every other person, from the first on, stands 24 lower
    // to loosen the row.
    const low = 318 + 918 * person.build.height + (i % 2 ? 0 : 24);
    return `<g transform="translate(${x} ${low}) scale(${1.08 * person.build.height})">${drawFigure(sheet, person, outfitOf(look), pose, { ...gaze, blink: 0 })}</g>`;
  });
  // The view is 600 units high until its width would pass 1080. At 3:2 it is 900 by 600; at 2:1
  // the width stops at 1080 and the height falls to 540, and as the top stays at 270, the loss is
  // at the bottom.
  const shown = Math.min(1080, (600 * width) / height);
  // Layers with `near` above 1 are left out, and the figures are drawn over all that remain.
  const room = backdrops[scene.backdrop](sheet, 0).filter(({ near }) => near <= 1);
  return sheet.wrap(
    width,
    height,
    room.map(({ body }) => body).join('') +
      figures.join('') +
      `<rect x="-200" width="1120" height="${STAGE.height}" fill="#fff1d6" opacity=".05"/>`,
    `${360 - shown / 2} 270 ${shown} ${(shown * height) / width}`,
  );
}
