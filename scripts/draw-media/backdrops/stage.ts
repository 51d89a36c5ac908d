import { lens, type Point, pt, seeded } from '../ink/geometry';
import { darker, lighter, type Sheet } from '../ink/paint';

/**
 * Rooms and streets on a stage of 720 by 1280, with the floor from about 1010 down. A backdrop is a
 * list of layers; `near` runs from 0 (far away) to 1 (at the person) and over 1 (before the person).
 */

export const STAGE = { width: 720, height: 1280 };
export type Layer = { near: number; body: string };
/** `time` runs from 0 to 1 and starts again, so everything that moves does so in whole waves. */
export type Backdrop = (sheet: Sheet, time: number) => Layer[];

export const wave = (time: number, times = 1, phase = 0) =>
  Math.sin((time * times + phase) * Math.PI * 2);
export const box = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;
export const wall = (sheet: Sheet, top: string, bottom: string, turn = 90) =>
  box(
    -200,
    -200,
    1120,
    1700,
    sheet.gradient(
      [
        [0, top],
        [1, bottom],
      ],
      turn,
    ),
  );
export const floor = (sheet: Sheet, colour: string, y = 1010) =>
  box(
    -200,
    y,
    1120,
    600,
    sheet.gradient([
      [0, darker(colour, 0.16)],
      [0.5, colour],
    ]),
  );
export const glow = (
  sheet: Sheet,
  x: number,
  y: number,
  r: number,
  colour: string,
  alpha: number,
) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${sheet.glow(colour, alpha)}"/>`;

/** A long arching leaf with a midrib, from its root outwards. */
export function frond(
  x: number,
  y: number,
  length: number,
  angle: number,
  colour: string,
  wide = 0.13,
): string {
  const tip = pt(0, -length);
  return (
    `<g transform="translate(${x} ${y}) rotate(${angle.toFixed(2)})">` +
    `<path d="${lens(pt(0, 0), tip, length * wide, length * 0.1)}" fill="${colour}"/>` +
    `<path d="M0 0Q${-length * 0.1} ${-length * 0.55} 0 ${-length}" fill="none" stroke="${lighter(colour, 0.35)}" stroke-width="2" opacity=".5"/></g>`
  );
}
export const plant = (
  x: number,
  y: number,
  size: number,
  colour: string,
  time: number,
  leaves = 9,
  seed = 3,
) => {
  const random = seeded(seed);
  return Array.from({ length: leaves }, (_, i) => {
    const spread = -68 + (136 * i) / (leaves - 1);
    const angle = spread + random(-7, 7) + wave(time, 1, i * 0.13) * 1.8;
    const shade = i % 2 ? colour : darker(colour, 0.22);
    return frond(x, y, size * random(0.75, 1.05), angle, shade);
  }).join('');
};
export const pot = (sheet: Sheet, x: number, y: number, w: number, h: number, colour: string) =>
  `<ellipse cx="${x}" cy="${y + h}" rx="${w * 0.75}" ry="9" fill="#2a1230" opacity=".22"/>` +
  sheet.part(
    `M${x - w / 2} ${y}H${x + w / 2}L${x + w * 0.36} ${y + h}H${x - w * 0.36}Z`,
    { colour },
    { depth: 12 },
  );
/** Sun through a window, lying aslant on a wall. */
export const sunPatch = (x: number, y: number, colour: string, alpha: number) => {
  const pane = (dx: number, dy: number) =>
    `M${x + dx} ${y + dy + dx * 0.28}l112 31l-34 190l-112 -31Z`;
  return `<path d="${pane(0, 0)}${pane(126, 0)}${pane(-38, 206)}${pane(88, 206)}" fill="${colour}" opacity="${alpha}"/>`;
};

export const footShadow = (sheet: Sheet, at: Point, wide: number) =>
  `<ellipse cx="${at.x}" cy="${at.y}" rx="${wide}" ry="${wide * 0.14}" fill="${sheet.glow('#2a1230', 0.6)}"/>`;
