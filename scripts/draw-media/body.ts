/*
 * Turns the bones of a posed figure into SVG for bare skin and shoes. Limbs are tubes: a middle
 * line from the bones, and a profile of half widths along it, given as places from 0 to 1. Torso
 * and neck are closed outlines through points taken from the rig. Each function returns a string
 * and keeps nothing, so the caller decides what covers what.
 */
import { blob, type Limb, limb, type Point, type Profile, pt, tube } from './geometry';
import { darker, type Fabric, lighter, type Sheet } from './paint';
import type { ArmBones, LegBones, Rig, Side } from './rig';

/** Skin: arms, hands, legs, torso and neck. Clothes reuse the same middle lines and widths. */

export const ARM: Profile = [
  [0, 12.5],
  [0.1, 14.5],
  [0.25, 13.6],
  [0.48, 10.5],
  [0.62, 11.5],
  [1, 6.6],
];
/**
 * Place 0 is the hip and 1 the ankle. The half width peaks at 28 in the thigh, narrows to 18 just
 * below the middle and swells to 20.5 for the calf.
 */
export const LEG: Profile = [
  [0, 24],
  [0.2, 28],
  [0.46, 19],
  [0.54, 18],
  [0.68, 20.5],
  [0.9, 10.5],
  [1, 9.5],
];

/**
 * Multiplies before it adds, so more is a fixed margin whatever the scale: the ankle's 9.5 with by
 * 1 and more 3.5 becomes 13. Places are left alone, so the shape keeps its proportions along the
 * limb.
 */
export const scaled = (profile: Profile, by: number, more = 0): Profile =>
  profile.map(([place, half]) => [place, half * by + more] as const);

export const armLine = (arm: ArmBones): Limb => limb(arm.from, arm.joint, arm.to, 0.13);
/**
 * Both the bare leg and a boot's shaft use this line, so the shaft stays on the leg in any pose.
 */
export const legLine = (leg: LegBones): Limb => limb(leg.from, leg.joint, leg.to, 0.14);

/**
 * The edge runs along the same middle line and widths as the filled shape and differs only at the
 * shoulder end. Changing one tube without the other would pull the edge away from the arm.
 */
export function drawArm(sheet: Sheet, arm: ArmBones, skin: string, thick: number): string {
  const [middle, profile] = [armLine(arm), scaled(ARM, thick)];
  const path = tube(middle, profile, [0, 1], { start: 11, end: 3 });
  const edge = tube(middle, profile, [0, 1], { start: 50, end: 3, root: 0.2 });
  return sheet.part(path, { colour: skin }, { depth: 6, edge });
}

/**
 * Draws the hand in its own space, wrist at 0, 0 and fingers pointing down, then turns, mirrors
 * and moves it to the end of the arm.
 */
export function drawHand(arm: ArmBones, skin: string, nails?: string): string {
  const grip = arm.pose.grip ?? 'relaxed';
  // Such a hand is left out altogether, nails included.
  if (grip === 'hidden' || grip === 'pocket') return '';
  // The hand follows the forearm. A forearm hanging straight down measures 90 degrees, and taking
  // off 90 gives no turn. The pose's wrist angle is multiplied by side so that it bends both hands
  // in mirrored ways.
  const angle =
    (Math.atan2(arm.to.y - arm.joint.y, arm.to.x - arm.joint.x) * 180) / Math.PI -
    90 -
    arm.side * (arm.pose.wrist ?? 0);
  const line = darker(skin, 0.42);
  // A finger is a curved stroke, not a filled shape; its round ends come from the group around it.
  // The darker stroke beneath is 1.3 wider and leaves a rim of 0.65 on each side. Missing points
  // fall back on the one before.
  const finger = (points: readonly Point[], width: number) => {
    const [a = pt(0, 0), b = a, c = b] = points;
    const d = `M${a.x} ${a.y}Q${b.x} ${b.y} ${c.x} ${c.y}`;
    const nail = nails
      ? `<circle cx="${c.x}" cy="${c.y}" r="${width * 0.36}" fill="${nails}"/>`
      : '';
    return (
      `<path d="${d}" stroke="${line}" stroke-width="${width + 1.3}" opacity=".4"/>` +
      `<path d="${d}" stroke="${skin}" stroke-width="${width}"/>${nail}`
    );
  };
  const palm = blob([
    pt(-6, -3),
    pt(-8.5, 12),
    pt(-9, 26),
    pt(0, 30),
    pt(8.5, 26),
    pt(9, 12),
    pt(6, -3),
  ]);
  // In a fist each finger runs down to 36 and back to 28, so it looks curled. Otherwise the grip
  // changes just the fingertips: the outer one ends at -13 when open and at -6.5 when relaxed. The
  // thumb is added last and so lies over the fingers.
  const fingers =
    grip === 'fist'
      ? [-6.6, -2.2, 2.2, 6.4]
          .map(x => finger([pt(x, 22), pt(x * 1.12, 36), pt(x * 0.9 + 1, 28)], 5.6))
          .join('') + finger([pt(8, 10), pt(14, 20), pt(5, 27)], 5.6)
      : [
          [-6.8, 23, -10, 36, grip === 'open' ? -13 : -6.5, 45],
          [-2.5, 26, -4, 40, grip === 'open' ? -5 : -2.4, 53],
          [2, 26, 1.5, 41, grip === 'open' ? 2.5 : 1.5, 54],
          [6.4, 24, 7, 38, grip === 'open' ? 10 : 5.2, 49],
        ]
          .map(([x0 = 0, y0 = 0, x1 = 0, y1 = 0, x2 = 0, y2 = 0]) =>
            finger([pt(x0, y0), pt(x1, y1), pt(x2, y2)], 5),
          )
          .join('') + finger([pt(7, 8), pt(15, 18), pt(grip === 'open' ? 18 : 12, 32)], 5.4);
  // The thumb points forward: inwards for a hanging arm.
  return (
    `<g transform="translate(${arm.to.x.toFixed(2)} ${arm.to.y.toFixed(2)}) rotate(${angle.toFixed(2)}) scale(${-arm.side * 0.92} .98)" fill="none" stroke-linecap="round">` +
    `<path d="${palm}" fill="${skin}"/>${fingers}` +
    `<path d="M-6 2Q-8 14 -7 24" stroke="${line}" stroke-width="2.4" opacity=".22"/></g>`
  );
}

export function drawLeg(sheet: Sheet, leg: LegBones, skin: string, thick: number): string {
  // The thigh is always under cloth, and must not peep out beside it.
  const path = tube(legLine(leg), scaled(LEG, thick), [0.3, 1], { end: 5 });
  // The knee's shading hangs on the joint and moves with it, but its size is fixed and does not
  // follow thick.
  const knee = leg.joint;
  return sheet.part(
    path,
    { colour: skin },
    {
      depth: 9,
      inside:
        `<path d="M${knee.x - 8} ${knee.y + 9}q8 6 15 -1" stroke="${darker(skin, 0.4)}" stroke-width="2" fill="none" stroke-linecap="round" opacity=".4"/>` +
        `<ellipse cx="${knee.x}" cy="${knee.y - 2}" rx="7" ry="9" fill="${lighter(skin, 0.6)}" opacity=".2"/>`,
    },
  );
}

export function drawTorso(sheet: Sheet, rig: Rig, skin: string): string {
  const heights = [560, 598, 636, 662, 688];
  // Only the lowest height, 560, is drawn in by 6.
  const side = (s: Side) => heights.map(y => rig.edge(y, s, y < 580 ? -6 : 0));
  // The outline goes up one side, across the shoulders and down the other. Without the reversal it
  // would cross itself.
  const right = side(-1).reverse();
  const path = blob([
    ...side(1),
    rig.edge(700, 1, -1),
    rig.edge(711, 1),
    rig.edge(711, -1),
    rig.edge(700, -1, -1),
    ...right,
  ]);
  const pit = rig.skin(704, 0);
  // Draws one collarbone from 14 to 68 off the middle. Its control point lies 7 below the higher
  // end, as y grows downwards on the canvas.
  const bone = (s: Side) => {
    const [a, b] = [rig.skin(703, s * 14), rig.skin(708, s * 68)];
    return `M${a.x} ${a.y}Q${(a.x + b.x) / 2} ${Math.min(a.y, b.y) + 7} ${b.x} ${b.y}`;
  };
  return sheet.part(
    path,
    { colour: skin },
    {
      depth: 10,
      inside: `<path d="${bone(1)}${bone(-1)}M${pit.x} ${pit.y + 3}v6" fill="none" stroke="${darker(skin, 0.36)}" stroke-width="2.4" stroke-linecap="round" opacity=".42"/>`,
    },
  );
}

export function drawNeck(sheet: Sheet, rig: Rig, skin: string): string {
  const { base, top } = rig.neck();
  // A shoulder of 66 gives a half width of 13.5, and one of 76 gives 15.9.
  const thick = 13.5 + (rig.build.shoulder - 66) * 0.24;
  const path = blob([
    pt(base.x - thick * 1.9, base.y + 9),
    pt(base.x - thick * 1.12, base.y - 6),
    pt(top.x - thick, top.y + 18),
    pt(top.x - thick, top.y - 8),
    pt(top.x + thick, top.y - 8),
    pt(top.x + thick, top.y + 18),
    pt(base.x + thick * 1.12, base.y - 6),
    pt(base.x + thick * 1.9, base.y + 9),
    pt(base.x, base.y + 16),
  ]);
  // The shadow under the chin follows the head, not the neck, and is moved 3 away from the light's
  // side.
  const head = rig.neck().head.at;
  return sheet.part(
    path,
    { colour: skin },
    {
      depth: 6,
      inside: `<ellipse cx="${head.x - sheet.light.side * 3}" cy="${head.y + 44}" rx="27" ry="24" fill="${darker(skin, 0.42)}" opacity=".5"/>`,
    },
  );
}

/** Shoes follow the foot from heel to toe, so they turn with it. */
export type Shoe = {
  kind: 'pump' | 'sandal' | 'sneaker' | 'boot' | 'loafer';
  fabric: Fabric;
  sole?: string;
  /**
   * Values over 15 draw a separate post under the heel, except on a sneaker. The default of 4 must
   * match the one drawFigure gives the rig.
   */
  heel?: number;
  /** How far up the leg a boot reaches, from 0 to 1 of the lower leg. */
  shaft?: number;
};

/**
 * Builds one outline from ankle to toe and uses it for the sole, the bare foot and the closed
 * upper. The kinds then differ in what is laid over it and in which order.
 */
export function drawShoe(sheet: Sheet, leg: LegBones, shoe: Shoe, skin: string): string {
  const { to, heel, ball, toe, ground } = leg;
  const ankle = pt(to.x, to.y - 2);
  const sole = shoe.sole ?? darker(shoe.fabric.colour, 0.45);
  const chunky = shoe.kind === 'sneaker' ? 1.2 : shoe.kind === 'boot' ? 1.12 : 1;
  // The weights for y are 1, 0.6 and 1.4, adding up to 3, which pulls the bend towards the ball of
  // the foot. Heights of 100, 120 and 130 give 118.
  const bend = pt((ankle.x + heel.x + ball.x) / 3, (ankle.y + heel.y * 0.6 + ball.y * 1.4) / 3);
  const foot = limb(ankle, bend, toe, 0.3);
  const shape: Profile = [
    [0, 9.5 * chunky],
    [0.3, 11.5 * chunky],
    [0.68, 14 * chunky],
    [0.9, 10.5 * chunky],
    [1, 6 * chunky],
  ];
  const full = tube(foot, shape, [0, 1], { start: 3, end: 5 * chunky });
  const high = (shoe.heel ?? 4) > 15;
  const slim = shoe.kind === 'boot' ? 7 : 3.6;
  const heelPost = high
    ? `<path d="M${heel.x - slim - 2.5} ${heel.y - 10}L${ground.x - slim} ${ground.y}h${slim * 2}L${heel.x + slim + 2.5} ${heel.y - 10}Z" fill="${sole}"/>`
    : '';
  // The sole is the whole foot outline moved down a little. It has to be painted before the foot,
  // so that only its lower rim remains visible.
  const soleShape = `<path d="${full}" transform="translate(0 ${shoe.kind === 'sneaker' ? 5.5 : 2.6})" fill="${sole}" stroke="${sole}" stroke-width="${shoe.kind === 'sneaker' ? 3 : 1}"/>`;
  const skinFoot = sheet.part(full, { colour: skin }, { depth: 5 });
  const place = (t: number) => foot(t);
  if (shoe.kind === 'sandal') {
    const strap = (t: number, half: number) => {
      const p = place(t);
      return `M${p.x - half} ${p.y + 1}Q${p.x} ${p.y - 5} ${p.x + half} ${p.y + 1}`;
    };
    return `${heelPost}${soleShape}${skinFoot}<path d="${strap(0.06, 10.5)}${strap(0.66, 14.5)}${strap(0.82, 13)}" fill="none" stroke="${shoe.fabric.colour}" stroke-width="4.6" stroke-linecap="round"/>`;
  }
  if (shoe.kind === 'pump' || shoe.kind === 'loafer') {
    const cut = shoe.kind === 'pump' ? 0.56 : 0.42;
    // A pump leaves the foot bare up to 0.56 of its length, a loafer up to 0.42. The vamp is
    // slightly wider than the foot, 15.16 against 14 at the widest place, so no skin shows beside
    // it.
    const vamp = tube(foot, scaled(shape, 1.04, 0.6), [cut, 1], { start: -8, end: 6 });
    // The heel cup goes under the bare foot, which seems to stand inside it.
    const back = `<path d="M${heel.x - 10} ${heel.y - 13}Q${heel.x} ${heel.y + 5} ${heel.x + 10} ${heel.y - 13}L${heel.x + 11} ${heel.y + 1}Q${heel.x} ${heel.y + 10} ${heel.x - 11} ${heel.y + 1}Z" fill="${darker(shoe.fabric.colour, 0.15)}"/>`;
    const bit = place(0.6);
    return `${heelPost}${soleShape}${back}${skinFoot}${sheet.part(vamp, shoe.fabric, { depth: 5 })}${shoe.kind === 'loafer' ? `<path d="M${bit.x - 8} ${bit.y}h16" stroke="#d9b263" stroke-width="3"/>` : ''}`;
  }
  const upper = sheet.part(full, shoe.fabric, { depth: 5 });
  if (shoe.kind === 'boot') {
    // The lower leg is taken as half of the leg's line, so a shaft of 0.25 starts at 0.875 and a
    // shaft of 1 starts at 0.5.
    const top = 1 - (shoe.shaft ?? 0.25) * 0.5;
    const shaft = tube(legLine(leg), scaled(LEG, 1, 3.5), [top, 1], { end: 8 });
    return `${heelPost}${soleShape}${upper}${sheet.part(shaft, shoe.fabric, { depth: 6 })}`;
  }
  const laces = [0.34, 0.46, 0.58]
    .map(t => {
      const p = place(t);
      return `M${p.x - 5.5} ${p.y}l11 1.5`;
    })
    .join('');
  const stripe = place(0.78);
  return `${soleShape}${upper}<path d="${laces}" stroke="${sole}" stroke-width="2.4" stroke-linecap="round"/><path d="M${stripe.x - 13} ${stripe.y + 3}Q${stripe.x} ${stripe.y - 4} ${stripe.x + 13} ${stripe.y + 3}" fill="none" stroke="${darker(shoe.fabric.colour, 0.3)}" stroke-width="1.6" opacity=".5"/>`;
}
