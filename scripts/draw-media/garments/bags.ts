/*
 * Builds a bag's SVG markup around one origin, the middle of its handle. The placing functions
 * then move that origin to a hand or a shoulder and tilt the group with the sway. They pass
 * different drops, the distance from the handle's middle down to the body, so one body shape
 * serves both a short grip and a long strap.
 */
import type { ArmBones, Rig, Side } from '../figure/rig';
import { pt } from '../ink/geometry';
import { darker, type Fabric, lighter, type Sheet } from '../ink/paint';

export type Bag = {
  kind: 'moon' | 'tote';
  fabric: Fabric;
  metal: string;
  side: Side;
  carry: 'shoulder' | 'hand';
};
/** A bag around its handle's middle. */
export function bagShape(
  sheet: Sheet,
  bag: Pick<Bag, 'kind' | 'fabric' | 'metal'>,
  drop: number,
): string {
  const { fabric, metal } = bag;
  const ink = darker(fabric.colour, 0.5);
  if (bag.kind === 'tote') {
    const y = drop;
    const body = `M-42 ${y}L42 ${y}L48 ${y + 92}Q48 ${y + 98} 42 ${y + 98}L-42 ${y + 98}Q-48 ${y + 98} -48 ${y + 92}Z`;
    // The handle comes first so that the body is painted over its ends, which reach 8 below the
    // tote's top. The metal dots come last to sit on top of both.
    return (
      `<path d="M-21 ${y + 8}C-20 ${y * 0.1} -10 0 0 0S20 ${y * 0.1} 21 ${y + 8}" fill="none" stroke="${darker(fabric.colour, 0.2)}" stroke-width="5"/>` +
      sheet.part(body, fabric, {
        depth: 10,
        anchor: { at: pt(0, y) },
        inside: `<path d="M-50 ${y + 9}H50" stroke="${ink}" stroke-width="1.5" stroke-dasharray="5 3" opacity=".5"/>`,
      }) +
      `<circle cx="-21" cy="${y + 9}" r="3.4" fill="${metal}"/><circle cx="21" cy="${y + 9}" r="3.4" fill="${metal}"/>`
    );
  }
  const y = drop;
  const body = `M-43 ${y - 4}C-20 ${y + 14} 20 ${y + 14} 43 ${y - 4}C54 ${y + 10} 46 ${y + 50} 0 ${y + 52}C-46 ${y + 50} -54 ${y + 10} -43 ${y - 4}Z`;
  return (
    `<path d="M-42 ${y}C-38 ${y * 0.25} -16 0 0 0S38 ${y * 0.25} 42 ${y}" fill="none" stroke="${darker(fabric.colour, 0.22)}" stroke-width="5"/>` +
    sheet.part(body, fabric, {
      depth: 9,
      inside: `<path d="M-40 ${y + 5}C-20 ${y + 22} 20 ${y + 22} 40 ${y + 5}" fill="none" stroke="${ink}" stroke-width="1.6" opacity=".45"/><path d="M-30 ${y + 30}Q0 ${y + 46} 26 ${y + 32}" fill="none" stroke="${lighter(fabric.colour, 0.7)}" stroke-width="4" stroke-linecap="round" opacity=".3"/>`,
    }) +
    `<circle cx="-42" cy="${y}" r="4" fill="none" stroke="${metal}" stroke-width="2.6"/><circle cx="42" cy="${y}" r="4" fill="none" stroke="${metal}" stroke-width="2.6"/>`
  );
}

/** A bag in the hand. */
export function drawBag(bag: Bag, arm: ArmBones, sheet: Sheet, sway: number): string {
  const x = arm.to.x;
  const y = arm.to.y + 30;
  // The rotation is written after the translation, so the bag turns about its grip: a sway of 0.4
  // gives -2 degrees.
  return `<g transform="translate(${x.toFixed(2)} ${y.toFixed(2)}) rotate(${(sway * -5).toFixed(2)})">${bagShape(sheet, bag, bag.kind === 'tote' ? 46 : 36)}</g>`;
}

/** A bag that hangs from the shoulder. */
export function drawSlung(bag: Bag, rig: Rig, sheet: Sheet): string {
  const top = rig.skin(716, bag.side * 84, 8);
  // Without sway, side 1 turns by -5 degrees and side -1 by 5, which swings the lower end towards
  // +x or -x respectively.
  return `<g transform="translate(${top.x.toFixed(2)} ${(top.y + 2).toFixed(2)}) rotate(${(rig.pose.sway * -2 - bag.side * 5).toFixed(2)}) scale(.94 1)">${bagShape(sheet, bag, bag.kind === 'tote' ? 150 : 128)}</g>`;
}
