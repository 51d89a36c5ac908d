/*
 * Draws the bare body as SVG strings: tubes along the bones for arms and legs, closed outlines for
 * the hand, torso and neck. Joints and skin points come already posed from the rig, so the
 * functions keep no state of their own. The hand writes its own group in local coordinates, while
 * the other parts hand an outline, a colour and inner details to `sheet.part`. Nothing here
 * settles what covers what: the caller joins the strings in painting order.
 */
import { blob, type Limb, limb, type Point, type Profile, pt, tube } from '../ink/geometry';
import { darker, lighter, type Sheet } from '../ink/paint';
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
 * Each pair is a place along the limb, from 0 at the root to 1 at the end, and the half width
 * there. Keep the places rising.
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
 * Multiplies before it adds, so `more` is an even margin that does not grow with `by`: a half
 * width of 10 with `by` 1.2 and `more` 3 gives 15. The places stay as they are.
 */
export const scaled = (profile: Profile, by: number, more = 0): Profile =>
  profile.map(([place, half]) => [place, half * by + more] as const);

export const armLine = (arm: ArmBones): Limb => limb(arm.from, arm.joint, arm.to, 0.18);
export const legLine = (leg: LegBones): Limb => limb(leg.from, leg.joint, leg.to, 0.14);

/**
 * Both tubes share one middle line and one profile and differ only near the shoulder, so the edge
 * handed to `part` follows the filled shape down to the wrist.
 */
export function drawArm(sheet: Sheet, arm: ArmBones, skin: string, thick: number): string {
  const [middle, profile] = [armLine(arm), scaled(ARM, thick)];
  const path = tube(middle, profile, [0, 1], { start: 11, end: 3 });
  const edge = tube(middle, profile, [0, 1], { start: 50, end: 3, root: 0.2 });
  return sheet.part(path, { colour: skin }, { depth: 6, edge });
}

export function drawHand(arm: ArmBones, skin: string): string {
  const grip = arm.pose.grip ?? 'relaxed';
  if (grip === 'pocket') {
    return '';
  }
  // The hand is drawn pointing down, which is 90 degrees in SVG, hence the subtraction: a forearm
  // hanging straight down gives 0. The wrist bend is mirrored by side, so a wrist of 10 gives -10
  // for side 1 and 10 for side -1.
  const angle =
    (Math.atan2(arm.to.y - arm.joint.y, arm.to.x - arm.joint.x) * 180) / Math.PI -
    90 -
    arm.side * (arm.pose.wrist ?? 0);
  const line = darker(skin, 0.42);
  const finger = (points: readonly Point[], width: number) => {
    // Missing points fall back to the one before, so a short list still gives a valid path. The
    // dark stroke is 1.3 wider and lies beneath, which leaves a rim of 0.65 on either side of the
    // finger.
    const [a = pt(0, 0), b = a, c = b] = points;
    const d = `M${a.x} ${a.y}Q${b.x} ${b.y} ${c.x} ${c.y}`;
    return (
      `<path d="${d}" stroke="${line}" stroke-width="${width + 1.3}" opacity=".4"/>` +
      `<path d="${d}" stroke="${skin}" stroke-width="${width}"/>`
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
  // A fist sends each finger down to a bend at 36 and back up to 28, with the thumb across the
  // palm. For the other grips only the fingertips differ: `open` spreads them, and anything else
  // keeps them close together.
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
  // The marks hang on the joint itself, so they stay on the knee however the leg bends.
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
  // Only the height 560 is under 580, so just the lowest point on each side is drawn in by 6.
  const side = (s: Side) => heights.map(y => rig.edge(y, s, y < 580 ? -6 : 0));
  // The outline is one loop: up side 1, across at 711, then back down side -1. Without the
  // reversal the second side would start at the wrong end and the shape would cross itself.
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
  const bone = (s: Side) => {
    const [a, b] = [rig.skin(703, s * 14), rig.skin(708, s * 68)];
    // SVG y grows downwards, so adding 7 to the smaller y makes the curve sag. Ends at 100 and 96
    // put the control point at 103.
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
  // Neck width follows the shoulders: a shoulder of 66 gives 13.5 and one of 76 gives 15.9. Base
  // and top points are placed apart from each other, so a leaning neck slants instead of breaking.
  const thick = 13.5 + (rig.build.shoulder - 66) * 0.24;
  const path = blob([
    pt(base.x - thick * 1.9, base.y + 5),
    pt(base.x - thick * 1.12, base.y - 6),
    pt(top.x - thick, top.y + 18),
    pt(top.x - thick, top.y - 8),
    pt(top.x + thick, top.y - 8),
    pt(top.x + thick, top.y + 18),
    pt(base.x + thick * 1.12, base.y - 6),
    pt(base.x + thick * 1.9, base.y + 5),
    pt(base.x, base.y + 16),
  ]);
  // The dark ellipse is the shade under the chin. It moves 3 away from the light and follows the
  // head, not the neck.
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
