/*
 * Draws an open coat in layers: the lining of the back as a piece of its own, which has to be
 * painted before the body, then two mirrored fronts with their collars. Outlines, folds and
 * buttons take their places from one cloth function, which follows the skin down to height 452 and
 * hangs free below it. Angles are measured from the middle of the body and multiplied by the side,
 * so one set of numbers serves both fronts.
 */
import type { Rig, Side } from '../figure/rig';
import { lens, lerp, line, outline, type Point, pt } from '../ink/geometry';
import { darker, lighter, type Sheet } from '../ink/paint';
import { type Coat, folds, lights, shadeOf } from './cloth';
import { stand } from './tops';

/** How far the coat stands off the body: below the hips it flares, and clears a broad chest. */
function coatEase(rig: Rig, coat: Coat, y: number): number {
  if (y >= 470) {
    return coat.ease;
  }
  // Blends from the ease at 470 to the flare at the hem: ease 6, flare 30 and hem 270 give 18 at
  // height 370. The divisor is held at 1 or more for coats that end at or above 470.
  const flare = lerp(coat.ease, coat.flare, (470 - y) / Math.max(1, 470 - coat.hem));
  return flare + Math.max(0, rig.build.chest - rig.build.hip);
}

/** A point of the coat's cloth; below the hips it hangs and swings. */
function coatPoint(rig: Rig, coat: Coat, y: number, angle: number): Point {
  const ease = coatEase(rig, coat, y);
  if (y >= 452) {
    return rig.skin(y, angle, ease);
  }
  const t = (452 - y) / 400;
  // Hanging cloth starts from the hip point at 452 and drops straight down, so the legs do not
  // shape it; only the sway shifts it sideways, more towards the hem.
  const p = rig.skin(452, angle, ease);
  return pt(
    p.x + rig.pose.sway * 18 * t,
    p.y + 452 - y + Math.sin(angle / 20 + rig.pose.sway * 2) * 2,
  );
}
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
  // Keeps the heights rising for any length. With a hem of 480 the two blended stops and 470 fall
  // away, and the list goes from 480 straight to 515.
  return stops.filter((y, i) => i === 0 || (y > coat.hem + 4 && y > (stops[i - 1] ?? 0) + 4));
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
      // The gap is exactly the coat's opening at 560, narrows above and widens below. An opening
      // of 20 degrees becomes 10 at height 690 and 23.5 at 300.
      const t = y > 560 ? 1 - (y - 560) / 260 : 1 + ((560 - y) / 520) * 0.35;
      return side * coat.open * t;
    };
    const outer = [
      ...heights.map(y => coatEdge(rig, coat, y, side)),
      rig.edge(703, side, coat.ease * 0.5 + 2),
      rig.edge(715, side, 7),
      ...stand(rig, side).outer,
    ];
    // Goes downwards, opposite to the outer edge, so the two join into one loop. Stops within 5 of
    // the hem or out of order are dropped, and the hem itself is then added as the last point.
    const inner = [724, 690, 650, 600, 555, 500, 452, lerp(452, coat.hem, 0.5)]
      .filter((y, i, all) => y > coat.hem + 5 && (i === 0 || y < (all[i - 1] ?? 0)))
      .concat(coat.hem);
    const edge = inner.map(y => coatPoint(rig, coat, y, y > 700 ? side * 74 : opening(y)));
    const hem = [0.3, 0.65].map(t =>
      coatPoint(rig, coat, coat.hem, lerp(opening(coat.hem), side * 84, t)),
    );
    const path = outline(outer, edge, hem);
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
    // Buttons sit 10 degrees in from the front edge, and those too near the hem are left out: a
    // hem of 470 keeps 560 and 522 but drops 484.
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
    const low = coat.collar === 'notch' ? 572 : 668;
    const fold = (y: number) => coatPoint(rig, coat, y, y > 700 ? side * 74 : opening(y));
    // For a notched collar the outer points step out, in and out again, which cuts the notch. A
    // lapel of 20 puts them 20, 12.4 and 23 degrees beyond the opening.
    const wing =
      coat.collar === 'rib'
        ? outline(
            [...stand(rig, side).inner, fold(690)],
            [
              coatPoint(rig, coat, 684, opening(684) + side * 14),
              rig.skin(708, side * 82, 8),
              ...stand(rig, side).outer,
            ],
          )
        : outline(
            [...stand(rig, side).inner, fold(690), fold(640), fold(low)],
            [coatPoint(rig, coat, lerp(low, 690, 0.62), opening(640) + side * coat.lapel)],
            [coatPoint(rig, coat, lerp(low, 690, 0.72), opening(650) + side * coat.lapel * 0.62)],
            [coatPoint(rig, coat, lerp(low, 690, 0.84), opening(660) + side * (coat.lapel + 3))],
            [rig.skin(709, side * 83, 8), ...stand(rig, side).outer],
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
  // Side 1 is painted last, so it lies on top wherever the fronts overlap.
  return front(-1) + front(1);
}
