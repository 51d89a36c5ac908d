/** Points, smooth outlines and the tapered tubes that limbs, sleeves and shoes are made of. */

export type Point = { x: number; y: number };
export type Vec = { x: number; y: number; z: number };

export const lerp = (a: number, b: number, t: number) => a + (b - a) * t;
export const clamp = (value: number, low = 0, high = 1) => Math.min(high, Math.max(low, value));
export const radians = (degrees: number) => (degrees * Math.PI) / 180;
const between = (a: Point, b: Point, t: number): Point => ({
  x: lerp(a.x, b.x, t),
  y: lerp(a.y, b.y, t),
});
export const pt = (x: number, y: number): Point => ({ x, y });
const text = (value: number) => String(Math.round(value * 100) / 100);
const at = (p: Point) => `${text(p.x)} ${text(p.y)}`;

/** A number generator with a seed, so that every run draws the same pictures. */
export function seeded(seed: number) {
  let state = seed >>> 0;
  return (low = 0, high = 1) => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return lerp(low, high, ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296);
  };
}

/** Bezier pieces through all points, without the first "move to". */
function curve(points: readonly Point[], closed: boolean): string {
  const count = points.length;
  const get = (index: number): Point => {
    const wrapped = closed ? (index + count) % count : clamp(index, 0, count - 1);
    return points[wrapped] ?? { x: 0, y: 0 };
  };
  let path = '';
  for (let i = 0; i < (closed ? count : count - 1); i += 1) {
    const [before, from, to, after] = [get(i - 1), get(i), get(i + 1), get(i + 2)];
    const one = pt(from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6);
    const two = pt(to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6);
    path += `C${at(one)} ${at(two)} ${at(to)}`;
  }
  return path;
}

const start = (points: readonly Point[]) => `M${at(points[0] ?? { x: 0, y: 0 })}`;

/** A soft closed shape through the points. */
export const blob = (points: readonly Point[]) => `${start(points)}${curve(points, true)}Z`;
/** A soft open line through the points. */
export const line = (points: readonly Point[]) => `${start(points)}${curve(points, false)}`;
/** A closed shape of several soft sides that meet in corners. */
export const outline = (...sides: readonly (readonly Point[])[]) =>
  `${sides
    .map((side, i) => `${i === 0 ? 'M' : 'L'}${at(side[0] ?? { x: 0, y: 0 })}${curve(side, false)}`)
    .join('')}Z`;

/** A fold: a thin lens between two points, bent sideways by `bend`. */
export function lens(from: Point, to: Point, width: number, bend = 0): string {
  const middle = between(from, to, 0.55);
  const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
  const normal = pt(-(to.y - from.y) / length, (to.x - from.x) / length);
  const one = pt(middle.x + normal.x * (bend + width), middle.y + normal.y * (bend + width));
  const two = pt(middle.x + normal.x * (bend - width), middle.y + normal.y * (bend - width));
  return `M${at(from)}Q${at(one)} ${at(to)}Q${at(two)} ${at(from)}Z`;
}

/** Widths along a limb, given as stops of [place from 0 to 1, half width]. */
export type Profile = readonly (readonly [number, number])[];
export function widthAt(profile: Profile, place: number): number {
  let before = profile[0] ?? [0, 0];
  for (const stop of profile) {
    if (stop[0] >= place) {
      const span = stop[0] - before[0];
      const t = span > 0 ? (place - before[0]) / span : 0;
      return lerp(before[1], stop[1], t * t * (3 - 2 * t));
    }
    before = stop;
  }
  return before[1];
}

/** A limb's middle line: two bones with a rounded joint. Place 0.5 is the joint. */
export type Limb = (place: number) => Point;
export function limb(from: Point, joint: Point, to: Point, round = 0.16): Limb {
  const raw = (place: number) =>
    place < 0.5 ? between(from, joint, place * 2) : between(joint, to, place * 2 - 1);
  return place => {
    const off = (place - 0.5) / round;
    if (Math.abs(off) >= 1) {
      return raw(place);
    }
    const t = (off + 1) / 2;
    const [a, b] = [raw(0.5 - round), raw(0.5 + round)];
    return between(between(a, joint, t), between(joint, b, t), t);
  };
}

/** Adds a point to a limb's side, unless it runs back there, as in the crook of an elbow. */
function follow(side: Point[], point: Point, along: Point) {
  const last = side.at(-1);
  const ahead = last ? (point.x - last.x) * along.x + (point.y - last.y) * along.y : 1;
  if (ahead > 0.3) {
    side.push(point);
  }
}

/** The outline of a limb or sleeve between two places of its middle line. */
export function tube(
  middle: Limb,
  profile: Profile,
  [from, to]: readonly [number, number] = [0, 1],
  caps: { start?: number; end?: number; root?: number } = {},
): string {
  // Up to `root` the sides spread far out: such an outline casts no shadow at the limb's root.
  const { root = 0 } = caps;
  const spread = (place: number) => (place < root ? 40 * (1 - place / root) ** 0.6 : 0);
  const steps = 20;
  const left: Point[] = [];
  const right: Point[] = [];
  for (let i = 0; i <= steps; i += 1) {
    const place = lerp(from, to, i / steps);
    const here = middle(place);
    const [a, b] = [middle(place - 0.02), middle(place + 0.02)];
    const length = Math.hypot(b.x - a.x, b.y - a.y) || 1;
    const normal = pt(-(b.y - a.y) / length, (b.x - a.x) / length);
    const half = widthAt(profile, place) + spread(place);
    const along = pt((b.x - a.x) / length, (b.y - a.y) / length);
    follow(left, pt(here.x + normal.x * half, here.y + normal.y * half), along);
    follow(right, pt(here.x - normal.x * half, here.y - normal.y * half), along);
  }
  right.reverse();
  /** A round end: `bulge` is how far it reaches beyond the line's end. */
  const cap = (place: number, bulge: number): Point[] => {
    const [a, b] = [middle(place - 0.02), middle(place + 0.02)];
    const length = Math.hypot(b.x - a.x, b.y - a.y) || 1;
    const along = pt((b.x - a.x) / length, (b.y - a.y) / length);
    const here = middle(place);
    const half = widthAt(profile, place) + spread(place);
    return [90, 60, 30, 0, -30, -60, -90].map(degrees => {
      const angle = radians(degrees);
      const side = Math.sin(angle) * half;
      const out = Math.cos(angle) * bulge;
      return pt(here.x + along.x * out - along.y * side, here.y + along.y * out + along.x * side);
    });
  };
  return outline(left, cap(to, caps.end ?? 0), right, cap(from, -(caps.start ?? 0)).reverse());
}
