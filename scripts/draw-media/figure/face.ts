/*
 * Builds the SVG for a head in its own small coordinate system, which the caller then moves, tilts
 * and scales into place. A turn is faked in two dimensions: features slide sideways by the sine of
 * the angle, farther the more they stand out, while eyes, cheeks and lenses ride on a circle and
 * so bunch up on the far side. `drawFace` stacks ears, skull with its features, and glasses.
 * Earrings are a separate call so that they can be laid over the hair, and the hair drawing
 * borrows `turned` to stay fixed to the skull.
 */
import { blob, lens, type Point, pt, radians, seeded } from '../ink/geometry';
import { darker, lighter, mix, type Sheet } from '../ink/paint';

/** Heads are drawn around their middle: crown at -50, chin at 50, 68 wide. */

type HairStyle =
  | 'waves'
  | 'bob'
  | 'fringe'
  | 'bun'
  | 'afro'
  | 'curls'
  | 'pony'
  | 'braids'
  | 'crop'
  | 'fade'
  | 'quiff'
  | 'scarf';

/**
 * Optional parts are simply not drawn when absent. `masculine` has no shape of its own but changes
 * many numbers: a wider jaw, thinner lips and lashes, a heavier brow, a weaker blush.
 */
export type Face = {
  skin: string;
  hair: string;
  style: HairStyle;
  eyes: string;
  lips: string;
  masculine?: boolean;
  beard?: 'stubble' | 'full';
  freckles?: boolean;
  glasses?: boolean;
  earring?: 'hoop' | 'drop' | 'stud';
  metal?: string;
  /** The headscarf's colour, for the style `scarf`. */
  cloth?: string;
};

/**
 * `turn` is in degrees, and positive values move the face towards +x. `nod` is no rotation here,
 * only a downward slide of the features. `blink` runs from 0, open, to 1, shut. `sway` is a signed
 * factor that each swinging part multiplies by its own reach.
 */
export type Gaze = { turn: number; nod: number; blink: number; smile: number; sway: number };

/** Moves points of the head with its turn: `shift` says how far in front of the axis they lie. */
export const turned = (turn: number) => {
  // At a turn of 30 the sine is 0.5, so x 10 with shift 8 becomes 10 * 0.965 + 4 = 13.65. Width
  // shrinks by 7 per cent at most, and a negative shift moves a point against the turn, as the
  // back of the head does.
  const s = Math.sin(radians(turn));
  return (x: number, y: number, shift = 0): Point =>
    pt(x * (1 - 0.07 * Math.abs(s)) + s * shift, y);
};

function skull(face: Face, turn: number): string {
  const p = turned(turn);
  // The extra jaw width fades out upwards: full at the chin corners, 0.6 of it at y 20, none
  // above. Shifts grow from -5 near the crown to 13 at the chin, so a turn moves the chin most.
  const jaw = face.masculine ? 3.5 : 0;
  return blob([
    p(0, -52, -4),
    p(-24, -46, -5),
    p(-35, -22, -4),
    p(-34.5, 2, 0),
    p(-31 - jaw * 0.6, 20, 4),
    p(-23 - jaw, 36, 8),
    p(-9 - jaw, 48.5, 12),
    p(0, 50.5, 13),
    p(9 + jaw, 48.5, 12),
    p(23 + jaw, 36, 8),
    p(31 + jaw * 0.6, 20, 4),
    p(34.5, 2, 0),
    p(35, -22, -4),
    p(24, -46, -5),
  ]);
}

function eye(face: Face, side: 1 | -1, gaze: Gaze): string {
  // Each eye sits 24 degrees off the middle of a circle of radius 36. At a turn of 20 the eye of
  // side 1 stands at 44 degrees, x 25, with a half width of about 6.5, while the other stands at
  // -4 degrees and grows to about 9.1. The floor of 0.35 keeps the width positive once the angle
  // passes 90.
  const angle = radians(24 * side + gaze.turn);
  const narrow = Math.max(0.35, Math.cos(angle) / Math.cos(radians(24)));
  const x = 36 * Math.sin(angle);
  const w = 8.3 * narrow;
  const open = 1 - gaze.blink;
  // Height of the upper lid's control point: -5.6 when open, 1.6 when shut, -2 at half a blink.
  // From a blink of 0.75 on, the eyeball is left out and just lid, lash line and brow remain.
  const up = -5.6 * open + 1.6 * gaze.blink;
  const line1 = `M${-w} 1.4Q${-w * 0.35} ${up} ${w} -1.6`;
  // The group is mirrored by `side`, so positions inside it are multiplied by `side` again. The
  // two cancel, and both irises and their highlights move the same way on the page instead of
  // towards or away from each other.
  const iris = gaze.turn * 0.03;
  const lash = face.masculine ? 1.7 : 2.4;
  const lid = mix(darker(face.skin, 0.35), face.lips, face.masculine ? 0 : 0.35);
  const brow = face.masculine ? 2.5 : 2.2;
  const hair = face.style === 'scarf' ? '#2b1a17' : darker(face.hair, 0.35);
  return (
    `<g transform="translate(${x.toFixed(2)} ${(4 + gaze.nod * 0.25).toFixed(2)}) scale(${side} 1)">` +
    `<path d="M${-w} 1Q${-w * 0.2} ${up - 4.5} ${w + 1.5} -3Q${w * 0.3} ${up + 1} ${-w} 1Z" fill="${lid}" opacity=".5"/>` +
    (open > 0.25
      ? `<path d="${line1}Q${w * 0.25} 4.6 ${-w} 1.4Z" fill="#fbf4ee"/>` +
        `<circle cx="${iris * side}" cy="-.6" r="${3.7 * Math.min(1, narrow + 0.1)}" fill="${face.eyes}"/>` +
        `<circle cx="${iris * side}" cy="-.6" r="1.8" fill="#170d12"/>` +
        `<circle cx="${iris * side + 1.2 * side}" cy="-2" r=".95" fill="#fff"/>`
      : '') +
    `<path d="${line1}${face.masculine ? '' : `L${w + 2.6} -4`}" fill="none" stroke="#21121a" stroke-width="${lash}" stroke-linecap="round" stroke-linejoin="round"/>` +
    `<path d="${lens(pt(-w * 1.05, -9), pt(w * 1.3, -10.6), brow, -3.6)}" fill="${hair}" opacity=".88"/>` +
    '</g>'
  );
}

export function drawFace(sheet: Sheet, face: Face, gaze: Gaze): string {
  const s = Math.sin(radians(gaze.turn));
  const p = turned(gaze.turn);
  const dark = darker(face.skin, 0.34);
  // The skull stays still while its features slide down: a nod of 10 puts the nose at 23 and the
  // mouth at 36.4. Eyes use a slightly smaller factor, 0.25, which the glasses must share.
  const down = gaze.nod * 0.3;
  const nose = pt(s * 21, 20 + down);
  const mouth = pt(s * 16, 33.4 + down);
  const wide = (face.masculine ? 10.5 : 9.8) * Math.cos(radians(gaze.turn * 0.9));
  const smile = 1 + gaze.smile * 2.2;
  const blush = sheet.glow(mix(face.skin, '#e2485a', 0.55), face.masculine ? 0.25 : 0.55);
  const cheek = (side: 1 | -1) => {
    const x = 37 * Math.sin(radians(36 * side + gaze.turn));
    return `<ellipse cx="${x}" cy="${19 + down}" rx="11" ry="8" fill="${blush}"/>`;
  };
  // The generator starts afresh from the same seed on each call, so freckles keep their places
  // from one drawing to the next. The turn is added after the random number, so they slide with
  // the face and do not scatter anew.
  const random = seeded(7);
  const freckles = face.freckles
    ? Array.from({ length: 16 }, () => {
        const x = random(-19, 19);
        return `<circle cx="${x + s * 18}" cy="${13 + random(0, 8) + down}" r=".75"/>`;
      }).join('')
    : '';
  // The upper edge runs from ear to ear and passes above the mouth, then the outline returns below
  // the chin. Lips are added after it and stay visible. Stubble is the same shape at a low
  // opacity.
  const beard = face.beard
    ? `<path d="${blob([p(-35, 2, 1), p(-30.5, 18, 5), p(-22, 32, 9), p(-11, 28.5, 11), pt(mouth.x, 26.5), p(11, 28.5, 11), p(22, 32, 9), p(30.5, 18, 5), p(35, 2, 1), p(33, 30, 5), p(22, 47, 9), p(0, 56, 12), p(-22, 47, 9), p(-33, 30, 5)])}" fill="${darker(face.hair, 0.1)}" opacity="${face.beard === 'full' ? 0.9 : 0.28}"/>`
    : '';
  // The nose shadow lies away from the light, and the highlight on the nose uses the opposite
  // sign.
  const noseSide = sheet.light.side === 1 ? -1 : 1;
  const inside =
    cheek(1) +
    cheek(-1) +
    beard +
    `<path d="M${s * 14 + noseSide * 3.4} ${-2 + down}Q${nose.x + noseSide * 3.5} ${12 + down} ${nose.x + noseSide * 6} ${nose.y + 0.5}Q${nose.x} ${nose.y + 4.6} ${nose.x - noseSide * 3} ${nose.y + 2}Q${nose.x + noseSide} ${10 + down} ${s * 14 + noseSide * 3.4} ${-2 + down}Z" fill="${dark}" opacity=".32"/>` +
    `<path d="M${nose.x - 4.6} ${nose.y + 1.2}q2 2 4.6 1.6q2.6 .4 4.6 -1.6" fill="none" stroke="${dark}" stroke-width="1.35" stroke-linecap="round" opacity=".8"/>` +
    `<path d="M${nose.x - noseSide * 1.5} ${nose.y - 9}l${-noseSide * 0.6} 7" stroke="${lighter(face.skin, 0.6)}" stroke-width="1.8" stroke-linecap="round" opacity=".5"/>` +
    `<g fill="${dark}" opacity=".55">${freckles}</g>` +
    eye(face, 1, gaze) +
    eye(face, -1, gaze);
  // Negative y is up, so corners rise with the smile: a smile of 1 gives 3.2 and a corner at -2.4.
  // Even a smile of 0 lifts them by 0.75.
  const corner = -smile * 0.75;
  const lip = face.masculine ? 0.72 : 1;
  const lips =
    `<g transform="translate(${mouth.x.toFixed(2)} ${mouth.y.toFixed(2)})">` +
    `<path d="M${-wide} ${corner}Q${-wide * 0.35} ${-4.6 * lip} 0 ${-2.4 * lip}Q${wide * 0.35} ${-4.6 * lip} ${wide} ${corner}Q0 ${3 + smile * 0.4} ${-wide} ${corner}Z" fill="${darker(face.lips, 0.16)}"/>` +
    `<path d="M${-wide * 0.93} ${corner + 0.3}Q0 ${2 + smile * 0.5} ${wide * 0.93} ${corner + 0.3}Q${wide * 0.5} ${7.4 * lip} 0 ${7.2 * lip}Q${-wide * 0.5} ${7.4 * lip} ${-wide * 0.93} ${corner + 0.3}Z" fill="${face.lips}"/>` +
    `<path d="M${-wide - 0.8} ${corner - 0.4}Q0 ${2.4 + smile * 0.5} ${wide + 0.8} ${corner - 0.4}" fill="none" stroke="${darker(face.lips, 0.55)}" stroke-width="1.1" stroke-linecap="round"/>` +
    `<ellipse cx="${sheet.light.side * 2}" cy="${4.6 * lip}" rx="3" ry="1" fill="#fff" opacity=".3"/></g>`;
  const head = sheet.part(
    skull(face, gaze.turn),
    { colour: face.skin },
    { depth: 9, inside: inside + lips },
  );
  // Ears go first so that the skull covers their inner edge, and glasses last so that they lie
  // over the eyes.
  return ear(face, gaze.turn, sheet) + head + glasses(face, gaze);
}

function ear(face: Face, turn: number, sheet: Sheet): string {
  const c = Math.cos(radians(turn));
  // Drops the ear on the side the face turns to once the turn reaches 28. At 30, side 1 gives 30
  // and goes, while side -1 gives -30 and stays.
  return ([-1, 1] as const)
    .filter(side => side * turn < 28)
    .map(side => {
      const x = side * (35.5 * c) - Math.sin(radians(turn)) * 2;
      const shape = blob([
        pt(x - side * 3, -4),
        pt(x + side * 4.5, -5),
        pt(x + side * 5, 6),
        pt(x + side * 1.5, 15),
        pt(x - side * 4, 13),
      ]);
      return sheet.part(shape, { colour: darker(face.skin, 0.07) }, { depth: 3 });
    })
    .join('');
}

export function drawEarrings(face: Face, gaze: Gaze): string {
  if (!face.earring) {
    return '';
  }
  const metal = face.metal ?? '#e0b050';
  const c = Math.cos(radians(gaze.turn));
  // The limit is lower than the one for ears, so an earring disappears before its ear does: at a
  // turn of 25 the far ear is still drawn, bare.
  return ([-1, 1] as const)
    .filter(side => side * gaze.turn < 22)
    .map(side => {
      const x = side * 36.5 * c;
      // Hoops and drops rotate about their hanging point at y 14, by 5 degrees for a sway of 1. A
      // stud returns before this is used.
      const swing = gaze.sway * 5;
      if (face.earring === 'stud') {
        return `<circle cx="${x}" cy="14" r="2.4" fill="${metal}"/>`;
      }
      const body =
        face.earring === 'hoop'
          ? `<ellipse cx="${x}" cy="23" rx="6.5" ry="8.5" fill="none" stroke="${metal}" stroke-width="2.3"/>`
          : `<path d="M${x} 14v12" stroke="${metal}" stroke-width="1.5"/><ellipse cx="${x}" cy="30" rx="3.3" ry="5" fill="${metal}"/>`;
      return `<g transform="rotate(${swing.toFixed(2)} ${x} 14)">${body}</g>`;
    })
    .join('');
}

function glasses(face: Face, gaze: Gaze): string {
  if (!face.glasses) {
    return '';
  }
  const lensAt = (side: 1 | -1) => {
    // Same 24 degrees as the eyes, so each lens stays over its eye through a turn. The floor of
    // 0.5 keeps a far lens from closing up.
    const angle = radians(24 * side + gaze.turn);
    const rx = 11.5 * Math.max(0.5, Math.cos(angle) / Math.cos(radians(24)));
    return { x: 37 * Math.sin(angle), rx };
  };
  // The left lens must come first, since the bridge runs from the right rim of `a` to the left rim
  // of `b`.
  const [a, b] = [lensAt(-1), lensAt(1)];
  const y = 5 + gaze.nod * 0.25;
  const frame = '#5b3420';
  const one = (l: { x: number; rx: number }) =>
    `<ellipse cx="${l.x}" cy="${y}" rx="${l.rx}" ry="10.5" fill="#fff" fill-opacity=".12" stroke="${frame}" stroke-width="1.9"/>`;
  // One side arm is drawn, on the side turned towards the viewer: from the left lens for a
  // positive turn, otherwise from the right one, which also serves a face looking straight ahead.
  const far = gaze.turn > 0 ? a.x - a.rx : b.x + b.rx;
  const temple = gaze.turn > 0 ? -34 : 34;
  return (
    one(a) +
    one(b) +
    `<path d="M${a.x + a.rx} ${y - 2}Q${(a.x + b.x) / 2} ${y - 5} ${b.x - b.rx} ${y - 2}M${far} ${y - 3}L${temple} ${y - 4}" fill="none" stroke="${frame}" stroke-width="1.9"/>`
  );
}
