/*
 * Draws skirts and trousers as SVG from points on the rig, where heights grow upwards while screen
 * y grows downwards. A skirt follows the skin down to height 452 and below that becomes a cone
 * fitted round both legs; its outline, folds, lights and slit go through the same surface
 * function, so they move together. Trousers are two tubes along the legs, with a yoke painted over
 * their tops to join them at the waist. In both, belts are added last, outside the fabric part.
 */
import { legLine } from '../figure/body';
import type { Rig, Side } from '../figure/rig';
import {
  lens,
  lerp,
  line,
  outline,
  type Point,
  type Profile,
  pt,
  tube,
  widthAt,
} from '../ink/geometry';
import { darker, type Sheet } from '../ink/paint';
import { folds, lights, type Skirt, shadeOf, type Trousers, WAIST } from './cloth';

export function drawSkirt(sheet: Sheet, rig: Rig, skirt: Omit<Skirt, 'kind'>, ease = 2): string {
  const { fabric, hem, flare, pleats = 0 } = skirt;
  const sway = rig.pose.sway;
  const [left, right] = [rig.leg(1), rig.leg(-1)];
  const body = { wide: rig.build.hip, deep: 47 };
  // Runs from 0 at height 452 to 1 at the hem: with a hem of 252, height 352 gives 0.5. Capping
  // the hem at 451 keeps the divisor at 1 or more for a skirt that ends above the hips.
  const drop = (y: number) => Math.max(0, Math.min(1, (452 - y) / (452 - Math.min(hem, 451))));
  /** The cloth's surface below the hips: a cone that swings after the body and follows the knees. */
  const cloth = (y: number, angle: number): Point => {
    if (y >= 452) {
      return rig.skin(y, angle, ease);
    }
    const t = drop(y);
    const wide = lerp(body.wide + ease, flare, t ** 0.8);
    const deep = lerp(body.deep + ease, flare * 0.72, t ** 0.8);
    const p = rig.skin(452, angle, 0, { wide, deep });
    const place = Math.min(1, (452 - y) / 400);
    const [one, two] = [legLine(left)(place), legLine(right)(place)];
    const hips = (left.from.x + right.from.x) / 2;
    const middle = rig.skin(452, 0).x;
    // Half the gap between the legs plus a margin that shrinks from 25 to 19 on the way down. If
    // the legs are 80 apart at place 0.5, this is 40 + 22 = 62; where the cone shows a half width
    // of 50, the cloth is stretched by 1.24.
    const needed = Math.abs(one.x - two.x) / 2 + 25 - place * 6;
    const seen = Math.hypot(
      wide * Math.cos(rig.frame(452).turn),
      deep * Math.sin(rig.frame(452).turn),
    );
    // The floor of 1 means the legs can only push the cloth outwards; a narrow stance never pulls
    // it in below its cut.
    const room = Math.max(1, needed / seen);
    // Scaling by the drop makes the ripple vanish at 452, where the cone has to meet the cloth on
    // the hips without a step.
    const wave = Math.sin((angle / 180) * Math.PI * 3 + sway * 2.4) * (pleats ? 3.4 : 2) * t;
    return pt(
      middle + (p.x - middle) * room + sway * 15 * t * t + ((one.x + two.x) / 2 - hips) * 0.9,
      p.y + (452 - y) + wave,
    );
  };
  const edge = (y: number, side: Side): Point => {
    if (y >= 452) {
      return rig.edge(y, side, ease);
    }
    // On a turned body the outermost point need not lie at 90 degrees, so several angles are tried
    // and the one furthest out on screen wins.
    const options = [60, 75, 90, 105, 120].map(a => cloth(y, side * a));
    return options.reduce((best, p) => (p.x * side > best.x * side ? p : best));
  };
  const heights = (steps: number) =>
    Array.from({ length: steps }, (_, i) => lerp(hem, WAIST, i / (steps - 1)));
  // Runs from -88 to 88 because the outline climbs side 1, crosses the waist and comes down side
  // -1; the hem then leads back to the start.
  const bottom = Array.from({ length: 13 }, (_, i) => cloth(hem, lerp(-88, 88, i / 12)));
  const path = outline(
    heights(9).map(y => edge(y, 1)),
    [rig.skin(WAIST, 70, ease), rig.skin(WAIST, 0, ease), rig.skin(WAIST, -70, ease)],
    heights(9)
      .reverse()
      .map(y => edge(y, -1)),
    bottom,
  );
  // Pleats are spread evenly, so five fall at -80, -40, 0, 40 and 80 degrees. A plain skirt gets
  // four uneven folds instead.
  const angles = pleats
    ? Array.from({ length: pleats }, (_, i) => lerp(-80, 80, i / (pleats - 1)))
    : [-62, -28, 14, 50];
  const dark = angles.map((a, i) =>
    lens(
      cloth(pleats ? WAIST - 12 : 440 - (i % 2) * 60, a * (pleats ? 0.9 : 0.7)),
      cloth(hem + 1, a),
      pleats ? 2.6 : 5,
      i % 2 ? 2 : -2,
    ),
  );
  const bright = angles.map((a, i) =>
    lens(
      cloth(pleats ? WAIST - 30 : 420 - (i % 2) * 40, a * 0.8 + 8),
      cloth(hem + 10, a + 9),
      pleats ? 2 : 5,
    ),
  );
  const slit = skirt.slit ? lens(cloth(hem - 4, 26), cloth(lerp(hem, 452, 0.55), 30), 5, -2) : '';
  const belt = skirt.belt
    ? `<path d="${line([rig.skin(WAIST - 3, 88, ease), rig.skin(WAIST - 3, 0, ease), rig.skin(WAIST - 3, -88, ease)])}" fill="none" stroke="${skirt.belt}" stroke-width="10"/>`
    : '';
  return (
    sheet.part(path, fabric, {
      anchor: { at: cloth(440, 0), turn: sway * -3 },
      depth: 15,
      inside:
        folds(fabric, dark, pleats ? 0.32 : 0.2) +
        lights(fabric, bright) +
        (slit ? `<path d="${slit}" fill="${shadeOf(fabric)}" opacity=".7"/>` : ''),
    }) + belt
  );
}

export function drawTrousers(sheet: Sheet, rig: Rig, trousers: Trousers, thick: number): string {
  const { fabric, thigh, knee, hem } = trousers;
  // Pairs of position along the leg, from 0 at the top to 1 at the hem, and half width there. The
  // limb thickness scales only the thigh and knee entries, so the hem keeps the width it was cut
  // to.
  const profile: Profile = [
    [0, rig.build.hip * 0.53 + 2.5 + thigh * 0.2],
    [0.2, 29 * thick + thigh],
    [0.5, 19 * thick + knee],
    [0.85, lerp(19 + knee, hem, 0.8)],
    [1, hem],
  ];
  const ink = shadeOf(fabric);
  // Sorting by ascending depth paints the leg with the greater depth last, over the other.
  const legs = ([1, -1] as const).map(side => rig.leg(side)).sort((a, b) => a.depth - b.depth);
  const drawn = legs.map(leg => {
    const middle = legLine(leg);
    const shift = (t: number, off: number) => {
      const p = middle(t);
      return pt(p.x + off, p.y);
    };
    // Taking off 90 makes a thigh that hangs straight down count as no turn; one that moves 10
    // sideways over 100 down gives about -5.7 degrees.
    const turn =
      (Math.atan2(leg.joint.y - leg.from.y, leg.joint.x - leg.from.x) * 180) / Math.PI - 90;
    const path = tube(middle, profile, [0, 1], { start: 6, end: 7 });
    const inner = -leg.side;
    const creases = [
      lens(shift(0.06, inner * 22), shift(0.26, inner * -6), 3, 3),
      lens(shift(0.1, inner * 26), shift(0.34, inner * 8), 2.6, 2),
      lens(shift(0.47, inner * 15), shift(0.53, inner * -8), 2.2, 2),
      lens(shift(0.55, inner * -14), shift(0.62, inner * 5), 2, 2),
      lens(shift(0.93, inner * 10), shift(0.87, inner * -9), 2, 2),
      lens(shift(0.97, inner * -hem * 0.6), shift(0.8, inner * -3), 2.4, 1),
    ];
    const pressed = trousers.crease
      ? `<path d="${line([shift(0.08, 0), shift(0.3, 0), shift(0.6, 0), shift(1, 0)])}" fill="none" stroke="${ink}" stroke-width="1.8" opacity=".4"/>`
      : '';
    const seam = trousers.seams
      ? `<path d="${tube(middle, profile, [0.98, 1], { end: 7 })}" fill="none" stroke="${trousers.seams}" stroke-width="1.3" stroke-dasharray="4 2.4" opacity=".8"/>`
      : '';
    return sheet.part(path, fabric, {
      anchor: { at: leg.from, turn },
      depth: 11,
      inside:
        folds(fabric, creases, 0.22) +
        lights(fabric, [lens(shift(0.12, leg.side * 4), shift(0.46, 1), 5)]) +
        pressed +
        seam,
    });
  });
  const waist = WAIST + 4;
  /** The upper part widens into the legs, wherever they are. */
  const outer = (s: Side, place: number): Point => {
    // Both legs are measured for each side, since in a crossed stance either one may reach
    // furthest out. The yoke therefore stays wide enough to cover the tube tops.
    const places = legs.map(leg => legLine(leg)(place));
    const far = Math.max(...places.map(p => p.x * s)) + widthAt(profile, place);
    return pt(far * s, places[0]?.y ?? 0);
  };
  const side = (s: Side) => [
    outer(s, 0.13),
    outer(s, 0.05),
    ...[485, 505, 530, waist].map(y => rig.edge(y, s, 2.5)),
  ];
  const crotch = rig.skin(408, 0);
  const yoke = outline(
    side(1),
    [rig.skin(waist, 70, 2.5), rig.skin(waist, 0, 2.5), rig.skin(waist, -70, 2.5)],
    side(-1).reverse(),
    [pt(crotch.x, crotch.y + 4)],
  );
  // A separate edge path that runs down to 90 below the crotch, so its lower line stays away from
  // the yoke's own lower boundary across the thighs.
  const sides = outline(side(1), side(-1).reverse(), [
    pt(side(-1)[0]?.x ?? 0, crotch.y + 90),
    pt(side(1)[0]?.x ?? 0, crotch.y + 90),
  ]);
  const fly = [rig.skin(waist - 4, 3), rig.skin(490, 3), rig.skin(440, 0)];
  const pocket = (s: Side) =>
    line([rig.skin(532, s * 42, 3), rig.skin(512, s * 58, 3), rig.skin(486, s * 74, 3)]);
  const band = [88, 45, 0, -45, -88].map(a => rig.skin(waist - 5, a, 3));
  return (
    drawn.join('') +
    sheet.part(yoke, fabric, {
      anchor: { at: rig.skin(500, 0) },
      depth: 11,
      edge: sides,
      inside:
        `<path d="${line(fly)}${pocket(1)}${pocket(-1)}" fill="none" stroke="${trousers.seams ?? ink}" stroke-width="1.6" opacity=".55"/>` +
        folds(fabric, [
          lens(crotch, rig.skin(462, 42), 2.6, 3),
          lens(crotch, rig.skin(462, -42), 2.6, -3),
        ]),
    }) +
    `<path d="${line(band)}" fill="none" stroke="${trousers.belt ?? darker(fabric.colour, 0.14)}" stroke-width="${trousers.belt ? 10 : 8}"/>` +
    (trousers.belt
      ? `<rect x="${(band[2]?.x ?? 0) - 7}" y="${(band[2]?.y ?? 0) - 6}" width="14" height="12" rx="3" fill="none" stroke="#e2bd6a" stroke-width="2.6"/>`
      : '')
  );
}
