/*
 * Draws the cloth of the upper body as SVG markup. The torso is one closed outline joined from
 * both sides, the neckline and the hem, painted with its creases and details inside; the neck
 * finish then reuses the same neckline points, so collar or binding sits where the cloth ends.
 * Sleeves are drawn apart from it, from the arm's bones alone. Heights on the body grow upward
 * from hem to neck, while y on the sheet grows downward.
 */
import { ARM, armLine, scaled } from '../figure/body';
import type { ArmBones, Rig, Side } from '../figure/rig';
import { lens, lerp, line, outline, type Point, type Profile, pt, tube } from '../ink/geometry';
import { darker, type Fabric, lighter, type Sheet } from '../ink/paint';
import { folds, lights, type Neckline, type Sleeve, shadeOf, type Top } from './cloth';

/**
 * The angle runs round the body from 0 at the middle of the front, positive toward the left
 * shoulder and negative toward the right.
 */
type Stop = readonly [height: number, angle: number];
/** Necklines from the left shoulder to the middle; the right half mirrors the left. */
const NECKLINES: Record<Exclude<Neckline, 'wrap'>, readonly Stop[]> = {
  turtle: [
    [715, 84],
    [718, 50],
    [714, 0],
  ],
  crew: [
    [714, 82],
    [706, 48],
    [699, 0],
  ],
  boat: [
    [712, 86],
    [702, 50],
    [697, 0],
  ],
  square: [
    [711, 78],
    [684, 52],
    [668, 46],
    [666, 0],
  ],
  shirt: [
    [713, 80],
    [702, 34],
    [676, 0],
  ],
  camp: [
    [713, 80],
    [696, 36],
    [660, 0],
  ],
  straps: [
    [672, 62],
    [668, 46],
    [655, 24],
    [648, 0],
  ],
};
/**
 * A wrap crosses over and is not symmetric, so its stops run the whole way from left to right and
 * are used without mirroring.
 */
const WRAP: readonly Stop[] = [
  [714, 80],
  [684, 40],
  [640, 2],
  [690, -38],
  [714, -80],
];

/** Where the neckline runs, from the left shoulder over the front to the right. */
function neckline(rig: Rig, neck: Neckline, ease: number): Point[] {
  const left = neck === 'wrap' ? WRAP : NECKLINES[neck];
  // Dropping the first reversed stop keeps the middle from appearing twice: crew gives the angles
  // 82, 48, 0, -48, -82.
  const right = neck === 'wrap' ? [] : [...left].reverse().slice(1);
  return [...left, ...right.map(([y, angle]) => [y, -angle] as const)].map(([y, angle]) =>
    rig.skin(y, angle, ease * 0.3),
  );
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
  // Widens the bare arm's half width at each place. The bell grows from nothing at the shoulder to
  // the full `wide` at the cuff, so with `wide` 10 a quarter of the way down adds 1.25. The puff
  // swells most a little before the middle and is gone at the cuff. The slope takes back up to 0.6
  // of `over` at the shoulder and ends at place 0.14. The length must be above 0, as places are
  // divided by it.
  const profile: Profile = base.map(([place, half]) => {
    const t = Math.min(1, place / length);
    const bell = wide * t ** 1.5;
    const round = puff * Math.sin(Math.PI * Math.min(1, t * 0.92 + 0.08));
    const slope = over * 0.6 * Math.max(0, 1 - place / 0.14);
    return [place, half + bell + round - slope] as const;
  });
  const middle = armLine(arm);
  // The upper arm's direction in degrees, less 90, so that an arm hanging straight down has a turn
  // of 0.
  const turn =
    (Math.atan2(arm.joint.y - arm.from.y, arm.joint.x - arm.from.x) * 180) / Math.PI - 90;
  const path = tube(middle, profile, [0, length], { start: 11 + over * 0.5, end: 3 });
  // The same sleeve with another shoulder end. The root is 45% of a short sleeve, 0.135 for a
  // length of 0.3, and stops growing at 0.2.
  const edge = tube(middle, profile, [0, length], {
    start: 60,
    end: 3,
    root: Math.min(0.2, length * 0.45),
  });
  const along = (t: number, off: number) => {
    const p = middle(t);
    return pt(p.x + off, p.y);
  };
  // The first two folds lie around the middle of the arm and need a sleeve longer than 0.6; the
  // third, near the shoulder, stays for every length.
  const bent = [
    lens(along(0.5, -9), along(0.4, 8), 1.8, 2),
    lens(along(0.52, 9), along(0.6, -5), 1.6, 2),
    lens(along(0.08, -arm.side * 9), along(0.3, -arm.side * 4), 1.8, 1),
  ].filter((_, i) => length > 0.6 || i === 2);
  const end = middle(length);
  // A point just short of the end gives the arm's direction there, which sets the ellipse of the
  // opening square to the arm.
  const before = middle(length - 0.04);
  const cuffs = cuff
    ? `<path d="${tube(middle, profile, [length - 0.075, length], { end: 3 })}" fill="${darker(fabric.colour, 0.18)}" opacity=".55"/>`
    : '';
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
    // Pushes loose cloth out over the waist, fully from an ease of 14. With a chest 10 above the
    // waist and an ease of 7 the bridge is 3.75. The dip below scales it, from 1 at height 555 to
    // 0 at 470, so the side bulges without a step.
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
  const right = torsoSide(rig, -1, hem, shoulder, ease).reverse();
  const open = neckline(rig, neck, ease);
  const caps = (side: Side) =>
    bare ? [] : [rig.edge(702, side, 2 + ease * 0.3), rig.edge(710, side, 2)];
  // The second and fourth points hang 1.5 lower, which gives the hem a slight wave.
  const bottom = [-80, -45, 0, 45, 80].map((a, i) =>
    pt(rig.skin(hem, a, ease).x, rig.skin(hem, a, ease).y + (i % 2 ? 1.5 : 0)),
  );
  // The pieces must join end to end: up the left side, along the neckline to the right, down the
  // right side, and back along the hem. That is why the right side and its caps are reversed.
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
    // Buttons sit 30 apart and stop short of the hem: a camp collar with the hem at 560 gets them
    // at 642, 612 and 582.
    for (let y = from - 14; y > hem + 8; y -= 30) {
      const p = skin(y, 0);
      details.push(
        `<circle cx="${p.x}" cy="${p.y}" r="2.3" fill="${lighter(fabric.colour, 0.6)}" stroke="${ink}" stroke-width=".6"/>`,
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
  // The tilt comes in radians and goes on as degrees with its sign flipped.
  const anchor = { at: rig.skin(640, 0), turn: -(rig.frame(640).tilt * 180) / Math.PI };
  const main = sheet.part(path, fabric, {
    anchor,
    depth: 12,
    inside: folds(fabric, creases, 0.24) + lights(fabric, shine) + details.join(''),
  });
  return main + finishNeck(sheet, rig, top, open);
}

/** The stand of a collar at the side of the neck: its edge at the skin, and the one outside. */
export function stand(rig: Rig, side: Side): { inner: Point[]; outer: Point[] } {
  const { base } = rig.neck();
  // The collar widens with the shoulders: 13.5 at a shoulder of 66, and 15.9 at 76.
  const half = 13.5 + (rig.build.shoulder - 66) * 0.24;
  const beside = (out: number, up: number) => pt(base.x + side * (half + out), base.y - up);
  // The inner edge runs down and the outer one up, so a collar wing can be traced around them
  // without crossing itself.
  return { inner: [beside(-1, 17), beside(3, 5)], outer: [beside(15, 1), beside(5, 17)] };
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
    const low = neck === 'camp' ? 650 : 684;
    // A wing goes down the inner stand to the front, out to its tip and back up over the shoulder.
    // Camp wings nearly meet at the middle, at angle 2, while shirt wings leave a gap at angle 12.
    const wing = (side: Side) => {
      const tip = neck === 'camp' ? skin(672, side * 44) : skin(660, side * 34);
      const path = outline(
        [...stand(rig, side).inner, skin(low, side * (neck === 'camp' ? 2 : 12))],
        [tip],
        [skin(702, side * 76, 3), ...stand(rig, side).outer],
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
    const w = 16 + (rig.build.shoulder - 66) * 0.2;
    // The top edge dips by 6 at the middle, so the collar seems to curve round the neck.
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
    // Each strap starts at height 668 and angle 46, which is also a stop of the straps neckline;
    // moving one means moving the other.
    const strap = (side: Side) =>
      line([skin(668, side * 46), skin(692, side * 44, 0), skin(712, side * 62, 1)]);
    return `<path d="${strap(1)}${strap(-1)}" fill="none" stroke="${darker(fabric.colour, 0.12)}" stroke-width="3.4" stroke-linecap="round"/><path d="${line(open)}" fill="none" stroke="${ink}" stroke-width="1.4" opacity=".4"/>`;
  }
  // What is left, the wrap included, gets a plain binding along the neckline.
  return `<path d="${line(open)}" fill="none" stroke="${darker(fabric.colour, 0.2)}" stroke-width="3.4" opacity=".9"/>`;
}
