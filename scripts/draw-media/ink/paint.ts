/*
 * Turns colours, fabrics and outlines into SVG text. A `Sheet` is filled while a picture is drawn:
 * gradients, clips and patterns are stored in it, and the drawing code gets back references to
 * place in its markup. `part` builds a whole lit shape from these, taking its fill from `fill`,
 * which asks `tile` for one repeat of the pattern. `wrap` comes last, because it writes out just
 * the definitions gathered up to that moment.
 */
import type { Point } from './geometry';

/** Colours, fabrics and the way a shape takes the light. */

const channels = (hex: string) => [1, 3, 5].map(i => Number.parseInt(hex.slice(i, i + 2), 16));
/**
 * Moves each channel from `from` towards `to`: 0 keeps the first colour, 1 gives the second, and
 * halfway from #000000 to #ffffff is 127.5, rounded to 128, so #808080. Both colours need all six
 * digits, since the channels are read at fixed places, and an amount outside 0 to 1 can leave the
 * range of two hex digits.
 */
export function mix(from: string, to: string, amount: number): string {
  const target = channels(to);
  const mixed = channels(from).map((c, i) => Math.round(c + ((target[i] ?? 0) - c) * amount));
  return `#${mixed.map(c => c.toString(16).padStart(2, '0')).join('')}`;
}
export const darker = (hex: string, amount = 0.25) => mix(hex, '#2a1230', amount);
export const lighter = (hex: string, amount = 0.25) => mix(hex, '#fff6e8', amount);

type Pattern =
  | 'plain'
  | 'stripe'
  | 'pinstripe'
  | 'check'
  | 'gingham'
  | 'floral'
  | 'leaf'
  | 'denim'
  | 'rib'
  | 'cable';

/** `ink` and `accent` colour the pattern; `sheen` is the strength of the lights, as on satin. */
export type Fabric = {
  colour: string;
  pattern?: Pattern;
  /**
   * Left out, it is the ground colour darkened by 0.35. Denim, rib and cable ignore it and derive
   * their lines from `colour`.
   */
  ink?: string;
  accent?: string;
  sheen?: number;
};

type Tile = { width: number; height: number; body: string };

/**
 * Five petals, 72 degrees apart, around a heart. A petal reaches 0.62 + 0.58 = 1.2 times `size`
 * from the middle, so a flower of size 9.5 at 14 stays inside its tile.
 */
const flower = (x: number, y: number, size: number, petal: string, heart: string, turn: number) => {
  const petals = [0, 72, 144, 216, 288]
    .map(
      angle =>
        `<ellipse cx="0" cy="${-size * 0.62}" rx="${size * 0.4}" ry="${size * 0.58}" transform="rotate(${angle + turn})"/>`,
    )
    .join('');
  return `<g transform="translate(${x} ${y})" fill="${petal}">${petals}<circle r="${size * 0.3}" fill="${heart}"/></g>`;
};
const leaf = (x: number, y: number, size: number, fill: string, turn: number) =>
  `<path transform="translate(${x} ${y}) rotate(${turn})" fill="${fill}" d="M0 ${-size}C${size * 0.62} ${-size * 0.4} ${size * 0.5} ${size * 0.5} 0 ${size}C${-size * 0.5} ${size * 0.5} ${-size * 0.62} ${-size * 0.4} 0 ${-size}Z"/>`;

/**
 * Null means that there is nothing to repeat, and `fill` then uses the flat colour. The bodies
 * leave out the ground, which `fill` lays beneath them.
 */
function tile(fabric: Fabric): Tile | null {
  const ink = fabric.ink ?? darker(fabric.colour, 0.35);
  const accent = fabric.accent ?? lighter(fabric.colour, 0.5);
  const rect = (x: number, y: number, w: number, h: number, fill: string, alpha = 1) =>
    `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" opacity="${alpha}"/>`;
  switch (fabric.pattern ?? 'plain') {
    case 'plain':
      return null;
    case 'stripe':
      return { width: 40, height: 17, body: rect(0, 0, 40, 6.5, ink) };
    case 'pinstripe':
      return { width: 11, height: 40, body: rect(0, 0, 1.3, 40, ink, 0.75) };
    case 'check':
      return {
        width: 34,
        height: 34,
        body:
          rect(0, 0, 9, 34, ink, 0.4) +
          rect(0, 0, 34, 9, ink, 0.4) +
          rect(20, 0, 1.8, 34, accent, 0.8) +
          rect(0, 20, 34, 1.8, accent, 0.8),
      };
    case 'gingham':
      // The two half-opaque bands overlap in one quarter of the tile, where the ink adds up to
      // 0.75. Two quarters show 0.5 and the last one shows bare ground, which gives the three
      // tones of the cloth.
      return {
        width: 16,
        height: 16,
        body: rect(0, 0, 8, 16, ink, 0.5) + rect(0, 0, 16, 8, ink, 0.5),
      };
    case 'floral':
      return {
        width: 56,
        height: 56,
        body:
          flower(14, 14, 9.5, ink, accent, 10) +
          flower(42, 40, 8, accent, ink, 40) +
          leaf(29, 22, 5, darker(ink, 0.3), 60) +
          leaf(4, 40, 5, darker(ink, 0.3), -30) +
          leaf(28, 50, 4, ink, 10) +
          leaf(48, 14, 4, ink, 120),
      };
    case 'leaf':
      return {
        width: 60,
        height: 60,
        body:
          leaf(14, 16, 13, ink, 28) +
          leaf(44, 44, 13, ink, -36) +
          leaf(42, 10, 9, accent, 80) +
          leaf(12, 46, 9, accent, -75) +
          `<circle cx="29" cy="30" r="2.4" fill="${accent}"/>`,
      };
    case 'denim':
      // The line runs past the tile on both ends, so the diagonal carries on in the neighbouring
      // tiles.
      return {
        width: 5,
        height: 5,
        body: `<path d="M-1 6L6-1" stroke="${lighter(fabric.colour, 0.5)}" stroke-width=".8" opacity=".35"/>`,
      };
    case 'rib':
      return { width: 6, height: 20, body: rect(0, 0, 1.7, 20, darker(fabric.colour, 0.4), 0.4) };
    case 'cable':
      // Each strand leaves the tile at the same x where it entered, 6, 14 or 21, so the cable runs
      // on unbroken from tile to tile.
      return {
        width: 26,
        height: 20,
        body:
          `<g fill="none" stroke="${darker(fabric.colour, 0.4)}" stroke-width="1.6" opacity=".5">` +
          '<path d="M6 0C6 6 14 4 14 10S6 14 6 20M14 0C14 6 6 4 6 10S14 14 14 20M21 0V20"/></g>',
      };
  }
}

/** How a part lies on the figure: its pattern moves and turns with it. */
export type Anchor = { at: Point; turn?: number; scale?: number };
/**
 * A `side` of 1 puts the light at the upper right, -1 at the upper left.
 */
export type Light = { side: 1 | -1; shade: string; glow: string };

/** Collects a picture's definitions, and lights every part from the same side. */
export class Sheet {
  private readonly defs: string[] = [];
  /**
   * Ids are unique within one sheet only, as each sheet starts again at d1. Markup made with one
   * sheet must therefore be wrapped by that same sheet.
   */
  private count = 0;

  constructor(readonly light: Light) {}

  define(make: (id: string) => string): string {
    this.count += 1;
    const id = `d${this.count}`;
    this.defs.push(make(id));
    return `url(#${id})`;
  }

  /**
   * Without a turn the gradient would run from left to right; the default of 90 degrees makes it
   * run from top to bottom.
   */
  gradient(stops: readonly (readonly [number, string, number?])[], turn = 90): string {
    const body = stops
      .map(
        ([place, colour, alpha = 1]) =>
          `<stop offset="${place}" stop-color="${colour}" stop-opacity="${alpha}"/>`,
      )
      .join('');
    return this.define(
      id =>
        `<linearGradient id="${id}" gradientTransform="rotate(${turn} .5 .5)">${body}</linearGradient>`,
    );
  }

  glow(colour: string, alpha: number): string {
    return this.define(
      id =>
        `<radialGradient id="${id}"><stop offset="0" stop-color="${colour}" stop-opacity="${alpha}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`,
    );
  }

  clip(path: string): string {
    return this.define(id => `<clipPath id="${id}"><path d="${path}"/></clipPath>`);
  }

  fill(fabric: Fabric, anchor: Anchor): string {
    const pattern = tile(fabric);
    if (!pattern) {
      return fabric.colour;
    }
    const { width, height, body } = pattern;
    const { at, turn = 0, scale = 1 } = anchor;
    // The transforms apply from right to left: the tile is scaled, then turned, then moved to the
    // anchor.
    return this.define(
      id =>
        `<pattern id="${id}" patternUnits="userSpaceOnUse" width="${width}" height="${height}" patternTransform="translate(${at.x.toFixed(2)} ${at.y.toFixed(2)}) rotate(${turn.toFixed(2)}) scale(${scale})"><rect width="${width + 1}" height="${height + 1}" fill="${fabric.colour}"/>${body}</pattern>`,
    );
  }

  /**
   * A lit shape. The shadow is the outline drawn thickly and moved towards the light, cut off at
   * the shape's edge, so that it only shows on the side that looks away from the light.
   */
  part(
    path: string,
    fabric: Fabric,
    options: {
      anchor?: Anchor;
      /**
       * Sets the widths of the shading: 10 gives shadows 17, 11 and 5 wide and a light of 3.5.
       */
      depth?: number;
      inside?: string;
      soft?: number;
      /** Strength of the light along the lit side. */
      rim?: number;
      /** Another outline to take the shadow from, where this part goes on under the next. */
      edge?: string;
    } = {},
  ): string {
    const { anchor = { at: { x: 0, y: 0 } }, depth = 10, inside = '', soft = 1, rim = 1 } = options;
    const { side, shade, glow } = this.light;
    const clip = this.clip(path);
    // A stroke moved sideways by half its width covers an upright edge from the outline to its
    // full width inwards. With `towards` at 1 this happens on the side away from the light, with
    // -1 on the lit side; on the opposite side the stroke slips out of the clip.
    const edge = (width: number, towards: number, colour: string, alpha: number) =>
      `<path d="${options.edge ?? path}" fill="none" stroke="${colour}" stroke-width="${width.toFixed(1)}" stroke-linejoin="round" opacity="${alpha.toFixed(3)}" transform="translate(${(side * towards * width * 0.5).toFixed(1)} ${(-towards * width * (towards > 0 ? 0.35 : 0.5)).toFixed(1)})"/>`;
    const sheen = fabric.sheen ?? 0;
    // The fill lies at the bottom, then `inside`, then the shading, so details are shaded with the
    // cloth. Where all three shadows overlap at full `soft`, they add up to an opacity of about
    // 0.3.
    return (
      `<path d="${path}" fill="${this.fill(fabric, anchor)}"/><g clip-path="${clip}">${inside}` +
      edge(depth * 1.7, 1, shade, 0.1 * soft) +
      edge(depth * 1.1, 1, shade, 0.11 * soft) +
      edge(depth * 0.5, 1, shade, 0.13 * soft) +
      edge(depth * 0.35, -1, glow, (0.16 + sheen * 0.18) * rim) +
      '</g>'
    );
  }

  /**
   * When the view and the size differ in proportion, "slice" fills the whole picture and crops
   * what sticks out.
   */
  wrap(width: number, height: number, body: string, view = `0 0 ${width} ${height}`): string {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view}" preserveAspectRatio="xMidYMid slice"><defs>${this.defs.join('')}</defs>${body}</svg>`;
  }
}
