/*
 * Turns the bones of one leg into the SVG markup of a shoe. Ankle, heel, ball and toe give one
 * foot curve and the curve gives one outline, which serves the sole, the bare foot and the upper
 * alike. The markup is joined back to front, so the heel post and sole come before the foot, and
 * straps, shaft or laces lie on top.
 */
import { LEG, legLine, scaled } from '../figure/body';
import type { LegBones } from '../figure/rig';
import { limb, type Profile, pt, tube } from '../ink/geometry';
import { darker, type Fabric, type Sheet } from '../ink/paint';

/** Shoes follow the foot from heel to toe, so they turn with it. */
export type Shoe = {
  kind: 'sandal' | 'sneaker' | 'boot';
  fabric: Fabric;
  sole?: string;
  /**
   * Above 15 a sandal or boot gets a heel post; its length comes from the leg's heel and ground
   * points, not from this number.
   */
  heel?: number;
  /** How far up the leg a boot reaches, from 0 to 1 of the lower leg. */
  shaft?: number;
};

export function drawShoe(sheet: Sheet, leg: LegBones, shoe: Shoe, skin: string): string {
  const { to, heel, ball, toe, ground } = leg;
  const ankle = pt(to.x, to.y - 2);
  const sole = shoe.sole ?? darker(shoe.fabric.colour, 0.45);
  const chunky = shoe.kind === 'sneaker' ? 1.2 : shoe.kind === 'boot' ? 1.12 : 1;
  // The weights 1, 0.6 and 1.4 still add up to 3, so the height stays an average that leans from
  // the heel toward the ball.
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
  // The sole is the foot's own outline moved down, so its lower rim shows once the foot is painted
  // over it.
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
  const upper = sheet.part(full, shoe.fabric, { depth: 5 });
  if (shoe.kind === 'boot') {
    // The default 0.25 starts the shaft at 0.875 of the leg line, and a full 1 starts it at 0.5.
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
