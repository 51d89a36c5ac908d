/*
 * Draws tops, skirts, trousers and coats as SVG markup, fitted to the build and pose of the
 * moment. Each drawing function takes picture points from the rig or its bones, joins them into a
 * closed contour and hands that to `sheet.part`, with folds, highlights and stitching as its
 * inside. Heights count upwards from the floor, while y in the picture counts downwards; angles
 * run round the body from 0 at the front, positive towards side 1. The order inside a returned
 * string is the order of painting, so collars, belts and buckles come after the cloth they lie on.
 */
import { ARM, armLine, legLine, scaled } from './body';
import { lens, lerp, line, outline, type Point, type Profile, pt, tube } from './geometry';
import { darker, type Fabric, lighter, type Sheet } from './paint';
import type { ArmBones, Rig, Side } from './rig';

/** Clothes are cut on the rig's torso and limbs, so they sit on every build and turn with it. */

export type Neckline =
  'crew' | 'v' | 'wrap' | 'straps' | 'boat' | 'turtle' | 'shirt' | 'camp' | 'square';
/** `length` 0.5 ends at the elbow, 1 at the wrist; `wide` is the ease at the hem. */
export type Sleeve = { length: number; wide: number; puff?: number; cuff?: boolean };

export type Top = {
  kind: 'top';
  fabric: Fabric;
  neck: Neckline;
  /** Height of the hem: 540 is the waist, 480 the hip. */
  hem: number;
  /**
   * Distance of the cloth from the skin. It also sets how straight the sides fall: `torsoSide`
   * bridges the waist more and more until an ease of 14.
   */
  ease: number;
  sleeve?: Sleeve;
  buttons?: boolean;
  pocket?: boolean;
  /**
   * Colours the buttons and the binding of a plain neckline, which also grows from 3.4 to 5 wide.
   * Shirt, camp, turtle and strap necks are finished without it.
   */
  trim?: string;
};
export type Skirt = {
  kind: 'skirt';
  fabric: Fabric;
  hem: number;
  /** Half the width at the hem. */
  flare: number;
  waist?: number;
  /**
   * Number of pleats, 2 or more, spread evenly from -80 to 80 degrees: 9 of them lie 20 degrees
   * apart. Without it the cloth gets four soft folds.
   */
  pleats?: number;
  slit?: boolean;
  belt?: string;
};
/**
 * The fabric is held once for both halves and the top has no hem of its own, so whoever calls
 * `drawTop` and `drawSkirt` for a dress has to fill these in.
 */
export type Dress = {
  kind: 'dress';
  top: Omit<Top, 'kind' | 'hem' | 'fabric'>;
  skirt: Omit<Skirt, 'kind' | 'fabric'>;
  fabric: Fabric;
};
export type Trousers = {
  kind: 'trousers';
  fabric: Fabric;
  thigh: number;
  knee: number;
  /**
   * Half the width at the ankle, even when `length` ends the leg higher up.
   */
  hem: number;
  /** How far down the leg: 1 is the ankle, 0.45 a short. */
  length?: number;
  crease?: boolean;
  seams?: string;
  belt?: string;
};
export type Coat = {
  kind: 'coat';
  fabric: Fabric;
  lining: string;
  hem: number;
  ease: number;
  /**
   * Ease at the hem, added to the body's own width. A skirt's `flare` is the whole half width
   * instead.
   */
  flare: number;
  /** How far the fronts stand open, in degrees from the middle. */
  open: number;
  /**
   * How many degrees the lapel reaches past the edge of the opening.
   */
  lapel: number;
  collar: 'notch' | 'rib' | 'shirt';
  sleeve: Sleeve;
  pockets?: boolean;
  belt?: boolean;
  buttons?: string;
};
export type Garment = Top | Skirt | Dress | Trousers | Coat;

const SIDES = [1, -1] as const;
const shadeOf = (fabric: Fabric) => darker(fabric.colour, 0.5);
const folds = (fabric: Fabric, paths: readonly string[], alpha = 0.3) =>
  `<path d="${paths.join('')}" fill="${shadeOf(fabric)}" opacity="${alpha}"/>`;
/**
 * A fabric without sheen still gets a faint light of 0.16; a sheen of 0.5 raises it to 0.36.
 */
const lights = (fabric: Fabric, paths: readonly string[]) =>
  `<path d="${paths.join('')}" fill="${lighter(fabric.colour, 0.75)}" opacity="${0.16 + (fabric.sheen ?? 0) * 0.4}"/>`;

/** Where the neckline runs, from the left shoulder over the front to the right. */
function neckline(rig: Rig, neck: Neckline, ease: number): Point[] {
  // The neck sits closer than the sides, with 0.3 of the ease. `finishNeck` uses the same share
  // plus 1 to lie just above this edge, so the two change together.
  const skin = (y: number, angle: number) => rig.skin(y, angle, ease * 0.3);
  // Stops are given for the left side only, from the shoulder inwards, and repeated with the angle
  // negated. A crew neck thus becomes five points at 86, 48, 0, -48 and -86 degrees.
  const mirror = (stops: readonly (readonly [number, number])[], middle: number) => [
    ...stops.map(([y, a]) => skin(y, a)),
    skin(middle, 0),
    ...[...stops].reverse().map(([y, a]) => skin(y, -a)),
  ];
  // Every neckline has a case and there is no default, so under strict null checks a new name in
  // `Neckline` does not compile until it is handled here.
  switch (neck) {
    case 'turtle':
      return mirror(
        [
          [729, 88],
          [722, 50],
        ],
        716,
      );
    case 'crew':
      return mirror(
        [
          [724, 86],
          [707, 48],
        ],
        699,
      );
    case 'boat':
      return mirror(
        [
          [712, 86],
          [702, 50],
        ],
        697,
      );
    case 'square':
      return mirror(
        [
          [711, 78],
          [684, 52],
          [668, 46],
        ],
        666,
      );
    case 'v':
      return mirror(
        [
          [724, 86],
          [690, 34],
        ],
        652,
      );
    case 'shirt':
      return mirror(
        [
          [725, 86],
          [704, 32],
        ],
        676,
      );
    case 'camp':
      return mirror(
        [
          [725, 86],
          [698, 34],
        ],
        660,
      );
    case 'wrap':
      // The one neckline that is not mirrored: the edge from the right shoulder runs down to the
      // middle, and `drawTop` carries it on across the front to the other side.
      return [skin(724, 86), skin(684, 40), skin(640, 2), skin(690, -38), skin(724, -86)];
    case 'straps':
      return mirror(
        [
          [672, 62],
          [668, 46],
          [655, 24],
        ],
        648,
      );
  }
}

export function drawSleeve(
  sheet: Sheet,
  arm: ArmBones,
  sleeve: Sleeve,
  fabric: Fabric,
  thick: number,
  over = 0,
): string {
  const { length, wide, puff = 0, cuff } = sleeve;
  const base = scaled(ARM, thick, 2.5 + over);
  const profile: Profile = base.map(([place, half]) => {
    // Share of the sleeve, not of the arm, so bell and puff fit any length above 0. Past the hem
    // it stays at 1.
    const t = Math.min(1, place / length);
    // The power keeps the upper sleeve narrow and opens it late: with `wide` 8, half way down adds
    // only 2.8.
    const bell = wide * t ** 1.5;
    // The puff starts at a quarter of its size at the shoulder, is fullest just before the middle
    // and is gone at the hem.
    const round = puff * Math.sin(Math.PI * Math.min(1, t * 0.92 + 0.08));
    // Takes back part of the extra layer at the shoulder, fading out by 0.14 of the arm, so that a
    // coat sleeve does not stand off there.
    const slope = over * 0.6 * Math.max(0, 1 - place / 0.14);
    return [place, half + bell + round - slope] as const;
  });
  const middle = armLine(arm);
  // Degrees away from hanging straight down: an arm pointing down the picture has an angle of 90
  // and gives 0.
  const turn =
    (Math.atan2(arm.joint.y - arm.from.y, arm.joint.x - arm.from.x) * 180) / Math.PI - 90;
  const path = tube(middle, profile, [0, length], { start: 11 + over * 0.5, end: 3 });
  const edge = tube(middle, profile, [0, length], {
    start: 60,
    end: 3,
    root: Math.min(0.2, length * 0.45),
  });
  const along = (t: number, off: number) => {
    const p = middle(t);
    return pt(p.x + off, p.y);
  };
  // The first two folds belong to the bent elbow and are kept only when the sleeve passes 0.6 of
  // the arm; the one at the shoulder stays for every length.
  const bent = [
    lens(along(0.5, -9), along(0.4, 8), 1.8, 2),
    lens(along(0.52, 9), along(0.6, -5), 1.6, 2),
    lens(along(0.08, -arm.side * 9), along(0.3, -arm.side * 4), 1.8, 1),
  ].filter((_, i) => length > 0.6 || i === 2);
  const end = middle(length);
  const before = middle(length - 0.04);
  const cuffs = cuff
    ? `<path d="${tube(middle, profile, [length - 0.075, length], { end: 3 })}" fill="${darker(fabric.colour, 0.18)}" opacity=".55"/>`
    : '';
  // The dark ellipse shows the inside of the sleeve's end. Its tilt comes from the last 0.04 of
  // the arm line, so it stays square to the forearm.
  const opening = `<ellipse cx="${end.x}" cy="${end.y}" rx="${(8 + wide) * 0.86}" ry="3.4" transform="rotate(${(Math.atan2(end.y - before.y, end.x - before.x) * 180) / Math.PI - 90} ${end.x} ${end.y})" fill="${shadeOf(fabric)}" opacity=".5"/>`;
  return sheet.part(path, fabric, {
    anchor: { at: arm.from, turn },
    depth: 8,
    edge,
    inside: folds(fabric, bent) + cuffs + opening,
  });
}

const torsoSide = (rig: Rig, side: Side, from: number, to: number, ease: number) => {
  const steps = 8;
  return Array.from({ length: steps + 1 }, (_, i) => {
    const y = lerp(from, to, i / steps);
    // Loose cloth falls straight from the chest and does not follow the waist.
    const loose = Math.min(1, ease / 14);
    const waist = rig.build.waist;
    // With ease 7, a chest of 60 and a waist of 46 the bridge is 14 * 0.5 * 0.75 = 5.25. `dip`
    // gives all of it at height 555 and lets it fade towards hip and chest.
    const bridge = y > 470 && y < 636 ? (rig.build.chest - waist) * loose * 0.75 : 0;
    const dip = Math.max(0, 1 - Math.abs(y - 555) / 85);
    return rig.edge(y, side, ease + bridge * dip);
  });
};

export function drawTop(sheet: Sheet, rig: Rig, top: Omit<Top, 'kind'>): string {
  const { fabric, hem, ease, neck } = top;
  const bare = neck === 'straps';
  const shoulder = bare ? 668 : 690;
  const left = torsoSide(rig, 1, hem, shoulder, ease);
  // `torsoSide` runs upwards, so this side is turned round to lead from the shoulder back down to
  // the hem.
  const right = torsoSide(rig, -1, hem, shoulder, ease).reverse();
  const open = neckline(rig, neck, ease);
  const caps = (side: Side) =>
    bare ? [] : [rig.edge(702, side, 2 + ease * 0.3), rig.edge(716, side, 3)];
  // Every second point hangs 1.5 lower, which keeps the hem from being a plain curve.
  const bottom = [-80, -45, 0, 45, 80].map((a, i) =>
    pt(rig.skin(hem, a, ease).x, rig.skin(hem, a, ease).y + (i % 2 ? 1.5 : 0)),
  );
  // The contour goes up the left side, over the neckline, down the right side and back along the
  // hem. Each list must start near where the one before it ends, or the outline crosses itself.
  const path = outline([...left, ...caps(1)], open, [...caps(-1).reverse(), ...right], bottom);
  const skin = (y: number, a: number, e = ease) => rig.skin(y, a, e);
  const details: string[] = [];
  const ink = shadeOf(fabric);
  if (top.buttons) {
    const from = neck === 'camp' ? 656 : 672;
    const middle = [from, 600, 550, hem].map(y => skin(y, 3));
    details.push(
      `<path d="${line(middle)}" fill="none" stroke="${ink}" stroke-width="1.5" opacity=".45"/>`,
    );
    // Buttons sit 30 apart and stop 8 above the hem: a shirt with its hem at 480 gets six, from
    // 658 down to 508.
    for (let y = from - 14; y > hem + 8; y -= 30) {
      const p = skin(y, 0);
      details.push(
        `<circle cx="${p.x}" cy="${p.y}" r="2.3" fill="${top.trim ?? lighter(fabric.colour, 0.6)}" stroke="${ink}" stroke-width=".6"/>`,
      );
    }
  }
  if (neck === 'wrap') {
    details.push(
      `<path d="${line([skin(690, -38), skin(640, 2), skin(585, 40), skin(556, 70)])}" fill="none" stroke="${ink}" stroke-width="2.2" opacity=".5"/>`,
    );
  }
  if (top.pocket) {
    const [a, b, c, d] = [skin(648, 22), skin(648, 52), skin(614, 50), skin(614, 22)];
    details.push(
      `<path d="M${a.x} ${a.y}L${b.x} ${b.y}L${c.x} ${c.y}L${d.x} ${d.y}Z" fill="${ink}" fill-opacity=".07" stroke="${ink}" stroke-width="1.3" opacity=".6"/>`,
    );
  }
  const bust = rig.build.bust;
  const creases = [
    lens(skin(672, 68), skin(634, 34), 2.2, 3),
    lens(skin(672, -68), skin(634, -34), 2.2, -3),
    lens(skin(hem + 6, 50), skin(hem + 62, 26), 2.6, 2),
    lens(skin(hem + 4, -42), skin(hem + 52, -62), 2.4, 2),
    lens(skin(578, -78), skin(556, -20), 2.2, 3),
    ...(bust > 6
      ? [lens(skin(622, 52), skin(616, 12), 2.4, -4), lens(skin(622, -52), skin(616, -12), 2.4, 4)]
      : []),
  ];
  const shine = [lens(skin(655, 30), skin(600, 34), 4), lens(skin(655, -26), skin(606, -30), 3.4)];
  // The rig's tilt is positive when side 1 goes up, but y in the picture runs down, so the sign is
  // turned for the fabric.
  const anchor = { at: rig.skin(640, 0), turn: -(rig.frame(640).tilt * 180) / Math.PI };
  const main = sheet.part(path, fabric, {
    anchor,
    depth: 12,
    inside: folds(fabric, creases, 0.24) + lights(fabric, shine) + details.join(''),
  });
  return main + finishNeck(sheet, rig, top, open);
}

/** Where a collar leaves the side of the neck; `out` is its thickness. */
function collarTop(rig: Rig, side: Side, out = 0): Point[] {
  const { base } = rig.neck();
  // Broader shoulders bring a wider collar: a shoulder of 76 gives 13 + 2.4 = 15.4 to each side of
  // the neck.
  const half = 13 + (rig.build.shoulder - 66) * 0.24;
  return [pt(base.x + side * (half + out), base.y - 15 + out * 0.8)];
}

/** Collars, bindings and straps lie on the finished neckline. */
function finishNeck(
  sheet: Sheet,
  rig: Rig,
  top: Omit<Top, 'kind'>,
  open: readonly Point[],
): string {
  const { fabric, neck, ease } = top;
  const ink = shadeOf(fabric);
  const skin = (y: number, a: number, e = ease * 0.3 + 1) => rig.skin(y, a, e);
  if (neck === 'shirt' || neck === 'camp') {
    const low = neck === 'camp' ? 650 : 672;
    const wing = (side: Side) => {
      const tip = neck === 'camp' ? skin(672, side * 44) : skin(674, side * 30);
      const path = outline(
        [...collarTop(rig, side), skin(716, side * 56), skin(low, side * 2)],
        [tip],
        [skin(704, side * 78, 3), collarTop(rig, side, 6)[0] ?? tip],
      );
      return sheet.part(
        path,
        { ...fabric, colour: lighter(fabric.colour, 0.12) },
        { depth: 4, anchor: { at: tip, turn: side * 30 } },
      );
    };
    return wing(-1) + wing(1);
  }
  if (neck === 'turtle') {
    const { base, top: up } = rig.neck();
    // Half the collar's width, growing with the shoulders. The contour is built from the neck's
    // base and top, so the roll follows a leaning neck.
    const w = 16 + (rig.build.shoulder - 66) * 0.2;
    const path = outline(
      [pt(base.x - w - 6, base.y + 2), pt(up.x - w, up.y + 26), pt(up.x - w + 1, up.y + 12)],
      [pt(up.x - w + 1, up.y + 12), pt(up.x, up.y + 18), pt(up.x + w - 1, up.y + 12)],
      [pt(up.x + w, up.y + 26), pt(base.x + w + 6, base.y + 2)],
      [pt(base.x, base.y + 10)],
    );
    return sheet.part(path, fabric, {
      depth: 6,
      anchor: { at: base },
      inside: `<path d="M${up.x - w} ${up.y + 32}Q${up.x} ${up.y + 40} ${up.x + w} ${up.y + 31}" fill="none" stroke="${ink}" stroke-width="2.4" opacity=".35"/>`,
    });
  }
  if (neck === 'straps') {
    const strap = (side: Side) =>
      line([skin(668, side * 46), skin(692, side * 44, 0), skin(712, side * 62, 1)]);
    return `<path d="${strap(1)}${strap(-1)}" fill="none" stroke="${darker(fabric.colour, 0.12)}" stroke-width="3.4" stroke-linecap="round"/><path d="${line(open)}" fill="none" stroke="${ink}" stroke-width="1.4" opacity=".4"/>`;
  }
  return `<path d="${line(open)}" fill="none" stroke="${top.trim ?? darker(fabric.colour, 0.2)}" stroke-width="${top.trim ? 5 : 3.4}" opacity=".9"/>`;
}

export function drawSkirt(sheet: Sheet, rig: Rig, skirt: Omit<Skirt, 'kind'>, ease = 2): string {
  const { fabric, hem, flare, waist = 548, pleats = 0 } = skirt;
  const sway = rig.pose.sway;
  const [left, right] = [rig.leg(1), rig.leg(-1)];
  const body = { wide: rig.build.hip, deep: 47 };
  // Share of the way from the hips at 452 down to the hem: with the hem at 252, height 352 gives
  // 0.5. Taking at most 451 for the hem keeps the divisor at 1 or more.
  const drop = (y: number) => Math.max(0, Math.min(1, (452 - y) / (452 - Math.min(hem, 451))));
  /** The cloth's surface below the hips: a cone that swings after the body and follows the knees. */
  const cloth = (y: number, angle: number): Point => {
    if (y >= 452) return rig.skin(y, angle, ease);
    const t = drop(y);
    // The cone starts at the width of the hips and reaches `flare` at the hem; the power below 1
    // lets it widen a little sooner than a straight line would.
    const wide = lerp(body.wide + ease, flare, t ** 0.8);
    const deep = lerp(body.deep + ease, flare * 0.72, t ** 0.8);
    const p = rig.skin(452, angle, 0, { wide, deep });
    const place = Math.min(1, (452 - y) / 400);
    const [one, two] = [legLine(left)(place), legLine(right)(place)];
    const hips = (left.from.x + right.from.x) / 2;
    const middle = rig.skin(452, 0).x;
    // Half the distance between the legs plus room for their thickness. With the legs 120 apart
    // half way down this is 60 + 25 - 3 = 82.
    const needed = Math.abs(one.x - two.x) / 2 + 25 - place * 6;
    const seen = Math.hypot(
      wide * Math.cos(rig.frame(452).turn),
      deep * Math.sin(rig.frame(452).turn),
    );
    // Where the legs need more than the cloth shows, the width is stretched about the middle, so a
    // stride does not poke through. It never shrinks the cone.
    const room = Math.max(1, needed / seen);
    // Waves the hem up and down round the body. The sway shifts the wave along, so the folds seem
    // to travel, and `t` keeps the cloth still at the hips.
    const wave = Math.sin((angle / 180) * Math.PI * 3 + sway * 2.4) * (pleats ? 3.4 : 2) * t;
    return pt(
      middle + (p.x - middle) * room + sway * 15 * t * t + ((one.x + two.x) / 2 - hips) * 0.9,
      p.y + (452 - y) + wave,
    );
  };
  const edge = (y: number, side: Side): Point => {
    if (y >= 452) return rig.edge(y, side, ease);
    // On a turned body the outermost point is not at 90 degrees, so several angles are tried and
    // the one furthest out in the picture wins.
    const options = [60, 75, 90, 105, 120].map(a => cloth(y, side * a));
    return options.reduce((best, p) => (p.x * side > best.x * side ? p : best));
  };
  const heights = (steps: number) =>
    Array.from({ length: steps }, (_, i) => lerp(hem, waist, i / (steps - 1)));
  const bottom = Array.from({ length: 13 }, (_, i) => cloth(hem, lerp(-88, 88, i / 12)));
  const path = outline(
    heights(9).map(y => edge(y, 1)),
    [rig.skin(waist, 70, ease), rig.skin(waist, 0, ease), rig.skin(waist, -70, ease)],
    heights(9)
      .reverse()
      .map(y => edge(y, -1)),
    bottom,
  );
  const angles = pleats
    ? Array.from({ length: pleats }, (_, i) => lerp(-80, 80, i / (pleats - 1)))
    : [-62, -28, 14, 50];
  const dark = angles.map((a, i) =>
    lens(
      cloth(pleats ? waist - 12 : 440 - (i % 2) * 60, a * (pleats ? 0.9 : 0.7)),
      cloth(hem + 1, a),
      pleats ? 2.6 : 5,
      i % 2 ? 2 : -2,
    ),
  );
  const bright = angles.map((a, i) =>
    lens(
      cloth(pleats ? waist - 30 : 420 - (i % 2) * 40, a * 0.8 + 8),
      cloth(hem + 10, a + 9),
      pleats ? 2 : 5,
    ),
  );
  // Height `hem - 4` lies just past the hem, so the slit cuts through the edge. It ends 0.55 of
  // the way up to the hips.
  const slit = skirt.slit ? lens(cloth(hem - 4, 26), cloth(lerp(hem, 452, 0.55), 30), 5, -2) : '';
  const belt = skirt.belt
    ? `<path d="${line([rig.skin(waist - 3, 88, ease), rig.skin(waist - 3, 0, ease), rig.skin(waist - 3, -88, ease)])}" fill="none" stroke="${skirt.belt}" stroke-width="10"/>`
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
  const { fabric, thigh, knee, hem, length = 1 } = trousers;
  // Places are shares of the whole leg, not of `length`: shorts use the upper part of the same
  // profile and are not squeezed into it.
  const profile: Profile = [
    [0, rig.build.hip * 0.53 + 2.5 + thigh * 0.2],
    [0.2, 29 * thick + thigh],
    [0.5, 19 * thick + knee],
    [0.85, lerp(19 + knee, hem, 0.8)],
    [1, hem],
  ];
  const ink = shadeOf(fabric);
  // Depth grows towards the viewer, so the further leg is painted first and the nearer one covers
  // it.
  const legs = SIDES.map(side => rig.leg(side)).sort((a, b) => a.depth - b.depth);
  const drawn = legs.map(leg => {
    const middle = legLine(leg);
    const shift = (t: number, off: number) => {
      const p = middle(t);
      return pt(p.x + off, p.y);
    };
    const turn =
      (Math.atan2(leg.joint.y - leg.from.y, leg.joint.x - leg.from.x) * 180) / Math.PI - 90;
    const path = tube(middle, profile, [0, length], { start: 6, end: length > 0.9 ? 7 : 4 });
    // Positive offsets times `inner` point to the other leg, which lets one list of creases serve
    // both sides.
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
      ? `<path d="${line([shift(0.08, 0), shift(0.3, 0), shift(0.6, 0), shift(length, 0)])}" fill="none" stroke="${ink}" stroke-width="1.8" opacity=".4"/>`
      : '';
    const seam = trousers.seams
      ? `<path d="${tube(middle, profile, [length - 0.02, length], { end: 7 })}" fill="none" stroke="${trousers.seams}" stroke-width="1.3" stroke-dasharray="4 2.4" opacity=".8"/>`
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
  const waist = 552;
  // The 2.5 and the fifth of `thigh` repeat the top of the leg profile, so the yoke's sides run on
  // into the legs. The yoke is painted after the legs and hides where they begin.
  const side = (s: Side, low = 428) =>
    [low, 455, 480, 505, 530, waist].map(y => rig.edge(y, s, 2.5 + (y < 480 ? thigh * 0.2 : 0)));
  const crotch = rig.skin(408, 0);
  const yoke = outline(
    side(1),
    [rig.skin(waist, 70, 2.5), rig.skin(waist, 0, 2.5), rig.skin(waist, -70, 2.5)],
    side(-1).reverse(),
    [rig.edge(428, -1, -6), pt(crotch.x, crotch.y + 4), rig.edge(428, 1, -6)],
  );
  const sides = outline(side(1), side(-1).reverse(), [
    pt(side(-1)[0]?.x ?? 0, crotch.y + 90),
    pt(side(1)[0]?.x ?? 0, crotch.y + 90),
  ]);
  const fly = [rig.skin(waist - 4, 3), rig.skin(490, 3), rig.skin(440, 0)];
  const pocket = (s: Side) =>
    line([rig.skin(532, s * 42, 3), rig.skin(512, s * 58, 3), rig.skin(486, s * 74, 3)]);
  // The third point must stay the middle one, at 0 degrees: the buckle is centred on it.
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

const coatShape = (coat: Coat) => ({
  // Ease at a height, on top of the body's own width. With ease 8, flare 20 and the hem at 270,
  // height 370 gives 14. Below 470 a chest wider than the hips adds the difference, so the coat
  // hangs from the chest and does not draw in.
  wide: (rig: Rig, y: number) =>
    (y < 470 ? lerp(coat.ease, coat.flare, (470 - y) / Math.max(1, 470 - coat.hem)) : coat.ease) +
    (y < 470 ? Math.max(0, rig.build.chest - rig.build.hip) : 0),
});

/** A point of the coat's cloth; below the hips it hangs and swings. */
function coatPoint(rig: Rig, coat: Coat, y: number, angle: number): Point {
  const ease = coatShape(coat).wide(rig, y);
  if (y >= 452) return rig.skin(y, angle, ease);
  const t = (452 - y) / 400;
  // Below the hips the skin at 452 is taken with the ease of the lower height and then moved down,
  // so the coat ignores the legs. The swing grows evenly with the drop.
  const p = rig.skin(452, angle, ease);
  return pt(
    p.x + rig.pose.sway * 18 * t,
    p.y + 452 - y + Math.sin(angle / 20 + rig.pose.sway * 2) * 2,
  );
}
/**
 * Tries angles to both sides of 90 for the same reason as the skirt's edge: turning moves the
 * outermost point.
 */
const coatEdge = (rig: Rig, coat: Coat, y: number, side: Side) =>
  [55, 70, 85, 100, 115, 130]
    .map(a => coatPoint(rig, coat, y, side * a))
    .reduce((best, p) => (p.x * side > best.x * side ? p : best));

const coatHeights = (coat: Coat) => {
  const stops = [
    coat.hem,
    lerp(coat.hem, 452, 0.35),
    lerp(coat.hem, 452, 0.7),
    470,
    515,
    555,
    600,
    640,
    672,
    692,
  ];
  // For a short jacket the stops between hem and hips fall out of order and are dropped: a hem at
  // 500 leaves 500, 515, 555 and so on. The hem itself is always kept.
  return stops.filter((y, i) => i === 0 || y > (stops[i - 1] ?? 0) + 4);
};

/** The inside of the coat's back, behind the body. */
export function drawCoatBack(sheet: Sheet, rig: Rig, coat: Coat): string {
  const heights = coatHeights(coat).filter(y => y < 640);
  const path = outline(
    heights.map(y => coatEdge(rig, coat, y, 1)),
    [...heights].reverse().map(y => coatEdge(rig, coat, y, -1)),
  );
  return sheet.part(path, { colour: darker(coat.lining, 0.18) }, { depth: 14 });
}

export function drawCoat(sheet: Sheet, rig: Rig, coat: Coat): string {
  const { fabric } = coat;
  const ink = shadeOf(fabric);
  const heights = coatHeights(coat);
  const front = (side: Side) => {
    const opening = (y: number) => {
      // The fronts close towards the neck and part towards the hem. With `open` 20 the edge is at
      // 10 degrees at height 690, 20 at 560 and 23.5 at 300.
      const t = y > 560 ? 1 - (y - 560) / 260 : 1 + ((560 - y) / 520) * 0.35;
      return side * coat.open * t;
    };
    const outer = [
      ...heights.map(y => coatEdge(rig, coat, y, side)),
      rig.edge(703, side, coat.ease * 0.5 + 2),
      rig.edge(715, side, 5),
      ...collarTop(rig, side, 5),
    ];
    // Runs downwards, against `outer`, so the contour closes along the hem. The filters drop
    // heights that would climb again or lie below the hem of a short jacket.
    const inner = [724, 690, 650, 600, 555, 500, 452, lerp(452, coat.hem, 0.5), coat.hem]
      .filter((y, i, all) => i === 0 || y < (all[i - 1] ?? 0))
      .filter(y => y >= coat.hem);
    // Above 700 the edge leaves the opening and goes to the side of the neck. `fold` makes the
    // same choice, which keeps the lapel on the panel's edge.
    const edge = inner.map(y => coatPoint(rig, coat, y, y > 700 ? side * 74 : opening(y)));
    const hem = [0.3, 0.65].map(t =>
      coatPoint(rig, coat, coat.hem, lerp(opening(coat.hem), side * 84, t)),
    );
    const path = outline(outer, edge, hem);
    // Takes an angle without a side and adds the sign itself. `opening` already carries its sign,
    // so its result goes straight to `coatPoint`.
    const at = (y: number, angle: number) => coatPoint(rig, coat, y, side * angle);
    const inside =
      folds(fabric, [
        lens(at(668, 70), at(615, 52), 3, 2),
        lens(at(560, 78), at(500, 56), 3, 2),
        lens(at(lerp(coat.hem, 452, 0.8), 66), at(coat.hem + 2, 74), 4.5, 2),
        lens(at(lerp(coat.hem, 452, 0.6), 46), at(coat.hem + 2, 48), 4, -2),
      ]) +
      lights(fabric, [
        lens(at(640, 46), at(540, 50), 4),
        lens(at(460, 58), at(coat.hem + 12, 62), 4),
      ]) +
      (coat.pockets
        ? `<path d="${line([at(478, 44), at(482, 62), at(486, 80)])}" fill="none" stroke="${ink}" stroke-width="5.5" opacity=".45"/>`
        : '') +
      (coat.collar === 'rib'
        ? `<path d="${line([coatPoint(rig, coat, coat.hem + 6, opening(coat.hem)), at(coat.hem + 6, 60), at(coat.hem + 6, 100)])}" fill="none" stroke="${ink}" stroke-width="15" opacity=".3"/>`
        : '');
    const panel = sheet.part(path, fabric, {
      anchor: { at: at(600, 40), turn: 0 },
      depth: 12,
      inside,
    });
    // Each front gets its own row, 10 degrees in from its edge. Buttons closer than 16 to the hem
    // are left out: a hem at 500 keeps 560 and 522.
    const buttons = coat.buttons
      ? [560, 522, 484]
          .filter(y => y > coat.hem + 16)
          .map(y => coatPoint(rig, coat, y, opening(y) + side * 10))
          .map(
            p =>
              `<circle cx="${p.x}" cy="${p.y}" r="3.4" fill="${coat.buttons}" stroke="${ink}" stroke-width=".8"/>`,
          )
          .join('')
      : '';
    // Where the lapel starts to fold back: low on the front for a notch, near the collar
    // otherwise.
    const low = coat.collar === 'notch' ? 572 : 668;
    const fold = (y: number) => coatPoint(rig, coat, y, y > 700 ? side * 74 : opening(y));
    // The notch comes from three reaches past the opening. With `lapel` 22 the edge goes out 22
    // degrees, draws in to 13.6 a little higher and goes out again to 25 for the collar. A rib
    // collar is only a narrow band round the neck.
    const wing =
      coat.collar === 'rib'
        ? outline(
            [...collarTop(rig, side), rig.skin(718, side * 62, 4), fold(690)],
            [
              coatPoint(rig, coat, 684, opening(684) + side * 14),
              rig.skin(708, side * 82, 8),
              ...collarTop(rig, side, 7),
            ],
          )
        : outline(
            [...collarTop(rig, side), rig.skin(718, side * 64, 3), fold(690), fold(640), fold(low)],
            [coatPoint(rig, coat, lerp(low, 690, 0.62), opening(640) + side * coat.lapel)],
            [coatPoint(rig, coat, lerp(low, 690, 0.72), opening(650) + side * coat.lapel * 0.62)],
            [coatPoint(rig, coat, lerp(low, 690, 0.84), opening(660) + side * (coat.lapel + 3))],
            [rig.skin(709, side * 83, 8), ...collarTop(rig, side, 7)],
          );
    return (
      panel +
      buttons +
      sheet.part(
        wing,
        { ...fabric, colour: lighter(fabric.colour, 0.1) },
        { depth: 5, anchor: { at: fold(640), turn: side * 14 } },
      )
    );
  };
  // Side 1 is painted last, so its front lies on top wherever the two meet.
  return front(-1) + front(1);
}
