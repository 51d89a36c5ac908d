/*
 * Assembles a person from a build, a face, an outfit and a pose. One rig is made from the build,
 * the pose and the heel height, and body parts, clothes and bags all read their positions from it,
 * which keeps them fitting together. The parts come back as strings and are joined from back to
 * front. An arm takes its hand, its sleeves and a bag held in that hand along as one piece, so the
 * whole piece can go behind the body, before it or over the face.
 */
import { drawArm, drawHand, drawLeg, drawNeck, drawShoe, drawTorso, type Shoe } from './body';
import {
  type Coat,
  drawCoat,
  drawCoatBack,
  drawSkirt,
  drawSleeve,
  drawTop,
  drawTrousers,
  type Garment,
} from './garments';
import { line, pt } from './geometry';
import { drawEarrings, drawFace, drawHairBack, drawHairFront, type Face, type Gaze } from './head';
import { darker, type Fabric, lighter, type Sheet } from './paint';
import { type ArmBones, type Build, type Pose, Rig, type Side } from './rig';

/** Puts a dressed person together, from the farthest part to the nearest. */

export type Bag = {
  kind: 'moon' | 'tote';
  fabric: Fabric;
  metal: string;
  side: Side;
  /**
   * A bag in the hand is drawn with that arm and shares its layer; one on the shoulder is drawn
   * once, over the clothes.
   */
  carry: 'shoulder' | 'hand';
};
export type Outfit = {
  /**
   * Painted in list order, so what is worn underneath must come first.
   */
  garments: readonly Garment[];
  shoe: Shoe;
  bag?: Bag;
  necklace?: string;
  nails?: string;
};
export type Figure = { build: Build; face: Face };

const isCoat = (garment: Garment): garment is Coat => garment.kind === 'coat';

export function drawGarment(sheet: Sheet, rig: Rig, garment: Garment): string {
  switch (garment.kind) {
    case 'top':
      return drawTop(sheet, rig, garment);
    case 'skirt':
      return drawSkirt(sheet, rig, garment);
    case 'dress': {
      const { top, skirt, fabric } = garment;
      // The top reaches 4 past the skirt's waist, to 544 by default, and is painted after the
      // skirt to cover the seam.
      const hem = (skirt.waist ?? 548) - 4;
      return (
        drawSkirt(sheet, rig, { ...skirt, fabric }, top.ease) +
        drawTop(sheet, rig, { ...top, fabric, hem })
      );
    }
    case 'trousers':
      return drawTrousers(sheet, rig, garment, rig.build.limb);
    case 'coat':
      return drawCoat(sheet, rig, garment);
  }
}

/**
 * Returns an empty string for garments without sleeves, so the caller can join the results without
 * checking.
 */
export function drawGarmentSleeve(sheet: Sheet, arm: ArmBones, garment: Garment, thick: number) {
  if (garment.kind === 'coat') {
    // A coat sleeve is widened to clear what is under it: an ease of 10 adds 6.
    const over = garment.ease * 0.45 + 1.5;
    return drawSleeve(sheet, arm, garment.sleeve, garment.fabric, thick, over);
  }
  const sleeve =
    garment.kind === 'top' ? garment.sleeve : garment.kind === 'dress' ? garment.top.sleeve : null;
  return sleeve ? drawSleeve(sheet, arm, sleeve, garment.fabric, thick) : '';
}

export function drawFigure(
  sheet: Sheet,
  { build, face }: Figure,
  outfit: Outfit,
  pose: Pose,
  gaze: Gaze,
): string {
  const rig = new Rig(build, pose, outfit.shoe.heel ?? 4);
  const { skin } = face;
  const thick = build.limb;
  // Only the first coat in the list counts for the sleeves and the coat's back.
  const coat = outfit.garments.find(isCoat);
  const { head } = rig.neck();
  // The transforms work from right to left: the drawing is enlarged, raised by 5, tilted, and only
  // then moved to the head. The tilt therefore turns around the head's own origin.
  const inHead = (body: string) =>
    `<g transform="translate(${head.at.x.toFixed(2)} ${head.at.y.toFixed(2)}) rotate(${head.tilt.toFixed(2)}) translate(0 -5) scale(1.1)">${body}</g>`;
  const arm = (side: Side) => {
    const bones = rig.arm(side);
    // Under a coat the sleeves of other garments are skipped, since they could show beside the
    // coat's.
    const sleeves = (coat ? [coat] : outfit.garments)
      .map(garment => drawGarmentSleeve(sheet, bones, garment, thick))
      .join('');
    const hand = drawHand(bones, skin, outfit.nails);
    const bag =
      outfit.bag?.side === side && outfit.bag.carry === 'hand'
        ? drawBag(outfit.bag, bones, sheet, pose.sway)
        : '';
    // The hand comes after the bag, so its fingers close over the handle, and the sleeves come
    // last to cover the wrist.
    return drawArm(sheet, bones, skin, thick) + bag + hand + sleeves;
  };
  // An arm without a layer counts as front. The three calls below must name all three layers, or
  // an arm in the one left out would vanish.
  const layered = (layer: 'behind' | 'front' | 'top') =>
    ([-1, 1] as const)
      .filter(side => ((side === 1 ? pose.left : pose.right).layer ?? 'front') === layer)
      .map(arm)
      .join('');
  // The leg with the smaller depth is painted first, and the other may cross over it.
  const legs = ([1, -1] as const).map(side => rig.leg(side)).sort((a, b) => a.depth - b.depth);
  const feet = legs
    .map(leg => drawLeg(sheet, leg, skin, thick) + drawShoe(sheet, leg, outfit.shoe, skin))
    .join('');
  const clothes = outfit.garments.map(one => drawGarment(sheet, rig, one)).join('');
  const pendant = rig.skin(676, 0, 2);
  const necklace = outfit.necklace
    ? `<path d="${line([rig.skin(722, 84), pendant, rig.skin(722, -84)])}" fill="none" stroke="${outfit.necklace}" stroke-width="1.8"/><circle cx="${pendant.x}" cy="${pendant.y + 3}" r="3.4" fill="${outfit.necklace}"/>`
    : '';
  const slung = outfit.bag?.carry === 'shoulder' ? drawSlung(outfit.bag, rig, sheet) : '';
  // The hair's back and the coat's back come before the legs and torso, so the body covers them.
  // Front arms lie over the clothes but under the face, while top arms can cover the face.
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
    ) +
    layered('top')
  );
}

/** A bag around its handle's middle. */
export function bagShape(
  sheet: Sheet,
  bag: Pick<Bag, 'kind' | 'fabric' | 'metal'>,
  drop: number,
): string {
  // The point 0, 0 is the middle of the handle, where the hand or shoulder holds it, and drop is
  // how far below it the bag's body starts. Turning the bag around that point makes it swing from
  // its handle.
  const { fabric, metal } = bag;
  const ink = darker(fabric.colour, 0.5);
  if (bag.kind === 'tote') {
    const y = drop;
    const body = `M-42 ${y}L42 ${y}L48 ${y + 92}Q48 ${y + 98} 42 ${y + 98}L-42 ${y + 98}Q-48 ${y + 98} -48 ${y + 92}Z`;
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

function drawBag(bag: Bag, arm: ArmBones, sheet: Sheet, sway: number): string {
  const x = arm.to.x;
  // The handle's middle is placed 30 below the wrist, within the fingers.
  const y = arm.to.y + 30;
  return `<g transform="translate(${x.toFixed(2)} ${y.toFixed(2)}) rotate(${(sway * -5).toFixed(2)})">${bagShape(sheet, bag, bag.kind === 'tote' ? 46 : 36)}</g>`;
}

function drawSlung(bag: Bag, rig: Rig, sheet: Sheet): string {
  // The strap rests 84 out from the middle on the bag's side. The drops below, 150 and 128, are
  // much longer than the 46 and 36 for a bag in the hand.
  const top = rig.skin(716, bag.side * 84, 8);
  return `<g transform="translate(${top.x.toFixed(2)} ${(top.y + 2).toFixed(2)}) rotate(${(rig.pose.sway * -2 - bag.side * 5).toFixed(2)}) scale(.94 1)">${bagShape(sheet, bag, bag.kind === 'tote' ? 150 : 128)}</g>`;
}
