/*
 * Composes a whole figure as one SVG string. SVG paints later elements over earlier ones, so the
 * order of joining is the order of depth, and moving a part in the final expression changes what
 * covers what. A single rig, made from build, pose and heel, gives the positions to body, clothes
 * and bags alike, which keeps them aligned. Head parts have their own coordinates and pass through
 * one shared transform.
 */
import { type Bag, drawBag, drawSlung } from '../garments/bags';
import type { Coat, Garment } from '../garments/cloth';
import { drawCoatBack } from '../garments/coats';
import { drawGarment, drawGarmentSleeve } from '../garments/garment';
import { drawShoe, type Shoe } from '../garments/shoes';
import { line, pt } from '../ink/geometry';
import type { Sheet } from '../ink/paint';
import { drawArm, drawHand, drawLeg, drawNeck, drawTorso } from './body';
import { drawEarrings, drawFace, type Face, type Gaze } from './face';
import { drawHairBack, drawHairFront } from './hair';
import { type Build, type Pose, Rig, type Side } from './rig';

/** Puts a dressed person together, from the farthest part to the nearest. */

export type Outfit = {
  /**
   * Painted in list order, so the innermost garment comes first.
   */
  garments: readonly Garment[];
  shoe: Shoe;
  bag?: Bag;
  necklace?: string;
};
export type Figure = { build: Build; face: Face };

const isCoat = (garment: Garment): garment is Coat => garment.kind === 'coat';

export function drawFigure(
  sheet: Sheet,
  { build, face }: Figure,
  outfit: Outfit,
  pose: Pose,
  gaze: Gaze,
): string {
  // The heel is part of the rig's input, so the shoe must be known before any bone is placed. A
  // heel of 0 is kept; just a missing one becomes 4.
  const rig = new Rig(build, pose, outfit.shoe.heel ?? 4);
  const { skin } = face;
  const thick = build.limb;
  const coat = outfit.garments.find(isCoat);
  const { head } = rig.neck();
  // Transforms apply from right to left: scale, lift, tilt, move. A chin at 50 becomes 55, then 50
  // after the lift, so it stays put while the crown at -50 rises to -60.
  const inHead = (body: string) =>
    `<g transform="translate(${head.at.x.toFixed(2)} ${head.at.y.toFixed(2)}) rotate(${head.tilt.toFixed(2)}) translate(0 -5) scale(1.1)">${body}</g>`;
  const arm = (side: Side) => {
    const bones = rig.arm(side);
    // Under a coat the other garments' sleeves are skipped, so they cannot show outside it.
    const sleeves = (coat ? [coat] : outfit.garments)
      .map(garment => drawGarmentSleeve(sheet, bones, garment, thick))
      .join('');
    const hand = drawHand(bones, skin);
    const bag =
      outfit.bag?.side === side && outfit.bag.carry === 'hand'
        ? drawBag(outfit.bag, bones, sheet, pose.sway)
        : '';
    // The bag comes before the hand so that the fingers close over it, and sleeves come last to
    // cover the wrist.
    return drawArm(sheet, bones, skin, thick) + bag + hand + sleeves;
  };
  const layered = (layer: 'behind' | 'front') =>
    ([-1, 1] as const)
      .filter(side => ((side === 1 ? pose.left : pose.right).layer ?? 'front') === layer)
      .map(arm)
      .join('');
  // Smaller depth is painted first. Equal depths keep side 1 first, as the sort is stable.
  const legs = ([1, -1] as const).map(side => rig.leg(side)).sort((a, b) => a.depth - b.depth);
  const feet = legs
    .map(leg => drawLeg(sheet, leg, skin, thick) + drawShoe(sheet, leg, outfit.shoe, skin))
    .join('');
  const clothes = outfit.garments.map(one => drawGarment(sheet, rig, one)).join('');
  const pendant = rig.skin(676, 0, 2);
  const throat = rig.neck().base;
  const necklace = outfit.necklace
    ? `<path d="${line([pt(throat.x + 16, throat.y - 7), pendant, pt(throat.x - 16, throat.y - 7)])}" fill="none" stroke="${outfit.necklace}" stroke-width="1.8"/><circle cx="${pendant.x}" cy="${pendant.y + 3}" r="3.4" fill="${outfit.necklace}"/>`
    : '';
  const slung = outfit.bag?.carry === 'shoulder' ? drawSlung(outfit.bag, rig, sheet) : '';
  return (
    layered('behind') +
    inHead(drawHairBack(sheet, face, gaze)) +
    (coat ? drawCoatBack(sheet, rig, coat) : '') +
    feet +
    drawTorso(sheet, rig, skin) +
    drawNeck(sheet, rig, skin) +
    necklace +
    clothes +
    slung +
    layered('front') +
    inHead(
      drawFace(sheet, face, gaze) + drawHairFront(sheet, face, gaze) + drawEarrings(face, gaze),
    )
  );
}
