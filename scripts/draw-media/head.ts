/*
 * Builds a head as separate layers of SVG markup: the hair behind, the face with its ears and
 * glasses, the hair in front, and the earrings. The caller stacks them, with the back hair under
 * the face and the front hair over it. A face holds the looks and a gaze the pose, and the layers
 * share both so that they move together. Features slide sideways by how far forward they lie,
 * which makes flat shapes seem to turn. Random detail comes from fixed seeds, so the same input
 * gives the same drawing.
 */
import { blob, lens, line, type Point, pt, radians, seeded } from './geometry';
import { darker, lighter, mix, type Sheet } from './paint';

/** Heads are drawn around their middle: crown at -50, chin at 50, 68 wide. */

export type HairStyle =
  | 'waves'
  | 'straight'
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

export type Face = {
  skin: string;
  hair: string;
  style: HairStyle;
  eyes: string;
  lips: string;
  /**
   * Widens the jaw, thickens the brows, thins lips and lashes, weakens the blush, and leaves out
   * the tint of the lids and the flick at the outer lashes.
   */
  masculine?: boolean;
  /**
   * Both kinds share one shape and differ in opacity, 0.28 for stubble and 0.9 for full.
   */
  beard?: 'stubble' | 'full';
  freckles?: boolean;
  /**
   * Dark lenses are opaque and cover the eyes; round ones are nearly clear.
   */
  glasses?: 'round' | 'dark';
  earring?: 'hoop' | 'drop' | 'stud';
  metal?: string;
  /** The headscarf's colour, for the style `scarf`. */
  cloth?: string;
};

/**
 * The turn is in degrees, and a positive one moves the features toward positive x. A positive nod
 * moves them down. Blink runs from 0, open, to 1, closed; a smile of 0 is the resting mouth. Sway
 * swings hair and earrings sideways.
 */
export type Gaze = { turn: number; nod: number; blink: number; smile: number; sway: number };

/** Moves points of the head with its turn: `shift` says how far in front of the axis they lie. */
const turned = (turn: number) => {
  // At a turn of 30 this is 0.5, so a point at x 20 with a shift of 10 lands at 19.3 + 5 = 24.3.
  // The width shrinks by 7% at most.
  const s = Math.sin(radians(turn));
  return (x: number, y: number, shift = 0): Point =>
    pt(x * (1 - 0.07 * Math.abs(s)) + s * shift, y);
};

/**
 * The chin has a shift of 13 and the crown one of -4, so in a turn the chin leads and the crown
 * trails. The two halves are written out as mirror images, so a change to one side needs the same
 * change on the other.
 */
function skull(face: Face, turn: number): string {
  const p = turned(turn);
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
  const angle = radians(24 * side + gaze.turn);
  // The eyes sit at 24 degrees on either side of a round head, and their width follows the cosine,
  // measured against the view from the front. At a turn of 24 the leading eye narrows to about
  // 0.73 and the other widens to about 1.1. The floor of 0.35 keeps an eye from vanishing or
  // turning inside out.
  const narrow = Math.max(0.35, Math.cos(angle) / Math.cos(radians(24)));
  const x = 36 * Math.sin(angle);
  const w = 8.3 * narrow;
  const open = 1 - gaze.blink;
  // Height of the upper lid's curve: -5.6 when open, -2 at half a blink, and 1.6 when shut, where
  // it sags into a closed lash line. White, iris and glint are left out once a blink reaches 0.75.
  const up = -5.6 * open + 1.6 * gaze.blink;
  const line1 = `M${-w} 1.4Q${-w * 0.35} ${up} ${w} -1.6`;
  // The group below is mirrored by `side`, so one set of paths serves both eyes with the outer
  // corner outward. The iris and glint are multiplied by `side` again to undo this; otherwise the
  // eyes would look in opposite directions.
  const iris = gaze.turn * 0.03;
  const lash = face.masculine ? 1.7 : 2.4;
  const lid = mix(darker(face.skin, 0.35), face.lips, face.masculine ? 0 : 0.35);
  const brow = face.masculine ? 2.5 : 2.2;
  // A scarf hides the hair, so the brows take a fixed dark tone instead of the hair colour.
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
  const down = gaze.nod * 0.3;
  const nose = pt(s * 21, 20 + down);
  const mouth = pt(s * 16, 33.4 + down);
  const wide = (face.masculine ? 10.5 : 9.8) * Math.cos(radians(gaze.turn * 0.9));
  // Runs from 1 at rest to 3.2 at a full smile; the corners and the curves of the mouth are scaled
  // from it.
  const smile = 1 + gaze.smile * 2.2;
  const blush = sheet.glow(mix(face.skin, '#e2485a', 0.55), face.masculine ? 0.25 : 0.55);
  const cheek = (side: 1 | -1) => {
    const x = 37 * Math.sin(radians(36 * side + gaze.turn));
    return `<ellipse cx="${x}" cy="${19 + down}" rx="11" ry="8" fill="${blush}"/>`;
  };
  // A fixed seed keeps the freckles in place from one drawing to the next.
  const random = seeded(7);
  const freckles = face.freckles
    ? Array.from({ length: 16 }, () => {
        const x = random(-19, 19);
        return `<circle cx="${x + s * 18}" cy="${13 + random(0, 8) + down}" r=".75"/>`;
      }).join('')
    : '';
  // One closed band: its upper edge runs from cheek to cheek above the mouth, and its lower edge
  // returns below the chin. It covers the mouth, so the lips have to be added after it.
  const beard = face.beard
    ? `<path d="${blob([p(-35, 2, 1), p(-30.5, 18, 5), p(-22, 32, 9), p(-11, 28.5, 11), pt(mouth.x, 26.5), p(11, 28.5, 11), p(22, 32, 9), p(30.5, 18, 5), p(35, 2, 1), p(33, 30, 5), p(22, 47, 9), p(0, 56, 12), p(-22, 47, 9), p(-33, 30, 5)])}" fill="${darker(face.hair, 0.1)}" opacity="${face.beard === 'full' ? 0.9 : 0.28}"/>`
    : '';
  // The shaded side of the nose lies away from the light; the small highlight further down uses
  // the opposite sign.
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
  // Negative is up, so the corners rise from -0.75 at rest to -2.4 at a full smile.
  const corner = -smile * 0.75;
  const lip = face.masculine ? 0.72 : 1;
  // The group moves the origin to the mouth, so the paths are written around 0: upper lip, lower
  // lip, the dark line between them, and a glint toward the light.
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
  // The ears go first so that the head covers their inner edge, and the glasses last so that they
  // lie over the eyes.
  return ear(face, gaze.turn, sheet) + head + glasses(face, gaze);
}

function ear(face: Face, turn: number, sheet: Sheet): string {
  const c = Math.cos(radians(turn));
  // The ear on the side the head turns to slips out of sight from 28 degrees: at a turn of 30 just
  // the one at -1 is left.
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
  if (!face.earring) return '';
  const metal = face.metal ?? '#e0b050';
  const c = Math.cos(radians(gaze.turn));
  // An earring disappears at 22 degrees, before its ear does at 28.
  return ([-1, 1] as const)
    .filter(side => side * gaze.turn < 22)
    .map(side => {
      const x = side * 36.5 * c;
      // Hoops and drops swing round the lobe at y 14, by 5 degrees for a sway of 1. A stud returns
      // before this is used and stays still.
      const swing = gaze.sway * 5;
      if (face.earring === 'stud') return `<circle cx="${x}" cy="14" r="2.4" fill="${metal}"/>`;
      const body =
        face.earring === 'hoop'
          ? `<ellipse cx="${x}" cy="23" rx="6.5" ry="8.5" fill="none" stroke="${metal}" stroke-width="2.3"/>`
          : `<path d="M${x} 14v12" stroke="${metal}" stroke-width="1.5"/><ellipse cx="${x}" cy="30" rx="3.3" ry="5" fill="${metal}"/>`;
      return `<g transform="rotate(${swing.toFixed(2)} ${x} 14)">${body}</g>`;
    })
    .join('');
}

function glasses(face: Face, gaze: Gaze): string {
  if (!face.glasses) return '';
  const lensAt = (side: 1 | -1) => {
    // The lenses use the same 24 degrees as the eyes, and below the same share of the nod, so they
    // stay in front of them. They narrow to half at most, less than the eyes may.
    const angle = radians(24 * side + gaze.turn);
    const rx = 11.5 * Math.max(0.5, Math.cos(angle) / Math.cos(radians(24)));
    return { x: 37 * Math.sin(angle), rx };
  };
  const [a, b] = [lensAt(-1), lensAt(1)];
  const y = 5 + gaze.nod * 0.25;
  const dark = face.glasses === 'dark';
  const frame = dark ? '#1d1318' : '#5b3420';
  const one = (l: { x: number; rx: number }) =>
    dark
      ? `<path d="M${l.x - l.rx - 1} ${y - 7}h${l.rx * 2 + 2}q1 16 ${-l.rx - 1} 16q${-l.rx - 2} 0 ${-l.rx - 1} -16Z" fill="#23161d"/><path d="M${l.x - l.rx * 0.5} ${y + 4}l${l.rx * 0.7} -9" stroke="#fff" stroke-width="2.4" opacity=".22"/>`
      : `<ellipse cx="${l.x}" cy="${y}" rx="${l.rx}" ry="10.5" fill="#fff" fill-opacity=".12" stroke="${frame}" stroke-width="1.9"/>`;
  // One temple arm is drawn, on the side that a turn brings into view; a head facing straight
  // ahead gets the one at positive x. It runs from the outer edge of that lens to the side of the
  // head.
  const far = gaze.turn > 0 ? a.x - a.rx : b.x + b.rx;
  const temple = gaze.turn > 0 ? -34 : 34;
  return (
    one(a) +
    one(b) +
    `<path d="M${a.x + a.rx} ${y - 2}Q${(a.x + b.x) / 2} ${y - 5} ${b.x - b.rx} ${y - 2}M${far} ${y - 3}L${temple} ${y - 4}" fill="none" stroke="${frame}" stroke-width="1.9"/>`
  );
}

/** Loose strands along a lock of hair, in light and shade. */
const strands = (face: Face, paths: readonly string[]) =>
  paths
    .map(
      (d, i) =>
        `<path d="${d}" fill="none" stroke="${i % 2 ? lighter(face.hair, 0.4) : darker(face.hair, 0.5)}" stroke-width="${i % 2 ? 1.7 : 1.5}" stroke-linecap="round" opacity="${i % 2 ? 0.35 : 0.45}"/>`,
    )
    .join('');

/** A mass of curls: overlapping round tufts along the edge of a soft shape. */
function tufts(face: Face, sheet: Sheet, ring: readonly Point[], size: number): string {
  // Seeded anew on each call, so the curls keep their places while the head moves.
  const random = seeded(19);
  const body = ring
    .map(
      p =>
        `M${p.x - size} ${p.y}a${size} ${size} 0 1 1 ${size * 2} 0a${size} ${size} 0 1 1 ${-size * 2} 0`,
    )
    .join('');
  // Each ring point gives two curls, one on the edge and one drawn in toward the middle of the
  // head: (40, -20) also gives (28.8, -18.4).
  const curls = ring
    .flatMap(p => [p, pt(p.x * 0.72, p.y * 0.72 - 4)])
    .map(
      p =>
        `M${(p.x - 5 + random(-3, 3)).toFixed(1)} ${(p.y + random(-4, 4)).toFixed(1)}q4 -7 9 -2q3 5 -3 7`,
    )
    .join('');
  return (
    sheet.part(`${blob(ring)}${body}`, { colour: face.hair }, { depth: 6, soft: 0.3, rim: 0 }) +
    `<path d="${curls}" fill="none" stroke="${lighter(face.hair, 0.4)}" stroke-width="1.7" stroke-linecap="round" opacity=".38"/>`
  );
}

/**
 * Points on an ellipse, starting at the top and going toward positive x. Neighbours must lie
 * closer than twice the tuft size for the tufts to overlap.
 */
const ringOf = (rx: number, ry: number, cy: number, count: number, from = 0, to = 360) =>
  Array.from({ length: count }, (_, i) => {
    // A full ring divides by the count, so the last point does not fall on the first: 8 points end
    // at 315 degrees. An arc divides by one less to include both ends, as 0, 30, 60, 90 for four
    // points up to 90, and so needs at least two.
    const angle = radians(from + ((to - from) * i) / (to - from === 360 ? count : count - 1));
    return pt(Math.sin(angle) * rx, cy - Math.cos(angle) * ry);
  });

/** What falls behind the neck and shoulders. */
export function drawHairBack(sheet: Sheet, face: Face, gaze: Gaze): string {
  const w = gaze.sway * 7;
  // Hair behind the head moves against the turn, by -4 at 30 degrees, while the face moves with
  // it.
  const back = -Math.sin(radians(gaze.turn)) * 8;
  const hair = { colour: darker(face.hair, 0.12), sheen: 0.2 };
  const lock = (points: readonly Point[], lines: readonly string[] = []) =>
    sheet.part(blob(points), hair, { depth: 8, inside: strands(face, lines) });
  // The sway factor grows toward the tips in the styles below, so the roots stay put and the ends
  // swing furthest.
  const p = (x: number, y: number, sway = 0) => pt(x + back + w * sway, y);
  switch (face.style) {
    case 'waves':
      return lock(
        [
          p(0, -58),
          p(-38, -40),
          p(-45, 0),
          p(-50, 40, 0.4),
          p(-43, 78, 0.8),
          p(-50, 118, 1.3),
          p(-26, 138, 1.7),
          p(0, 126, 1.6),
          p(27, 140, 1.7),
          p(50, 116, 1.3),
          p(42, 78, 0.8),
          p(50, 40, 0.4),
          p(45, 0),
          p(38, -40),
        ],
        [
          line([p(-40, 10), p(-44, 50, 0.5), p(-35, 90, 1), p(-40, 125, 1.5)]),
          line([p(-30, 30), p(-34, 70, 0.7), p(-24, 105, 1.2), p(-28, 130, 1.6)]),
          line([p(40, 10), p(44, 50, 0.5), p(35, 90, 1), p(40, 125, 1.5)]),
          line([p(30, 30), p(34, 70, 0.7), p(24, 105, 1.2), p(28, 130, 1.6)]),
        ],
      );
    case 'straight':
      return lock(
        [
          p(0, -58),
          p(-38, -38),
          p(-42, 10),
          p(-43, 70, 0.5),
          p(-42, 128, 1.1),
          p(-15, 136, 1.3),
          p(15, 136, 1.3),
          p(42, 128, 1.1),
          p(43, 70, 0.5),
          p(42, 10),
          p(38, -38),
        ],
        [
          line([p(-37, 20), p(-36, 75, 0.6), p(-34, 126, 1.1)]),
          line([p(-28, 20), p(-27, 75, 0.6), p(-24, 126, 1.1)]),
          line([p(37, 20), p(36, 75, 0.6), p(34, 126, 1.1)]),
          line([p(28, 20), p(27, 75, 0.6), p(24, 126, 1.1)]),
        ],
      );
    case 'bob':
    case 'fringe':
      return lock([
        p(0, -58),
        p(-40, -38),
        p(-45, 8),
        p(-48, 46, 0.5),
        p(-24, 56, 0.6),
        p(24, 56, 0.6),
        p(48, 46, 0.5),
        p(45, 8),
        p(40, -38),
      ]);
    // Here `back` is taken off again by hand. Once cancels the shift that `p` adds, and the point
    // stays still; twice reverses it, so the tail comes out on the side of the turn. At a turn of
    // 30, where `back` is -4, the point at 52 lands at 56.
    case 'pony':
      return lock(
        [
          p(6, -56),
          p(24 - back, -50),
          p(52 - back * 2, -20, 0.5),
          p(56 - back * 2, 40, 1.2),
          p(42 - back * 2, 92, 2),
          p(34 - back * 2, 40, 1.2),
          p(26 - back, -10, 0.4),
        ],
        [line([p(38 - back * 2, -26), p(47 - back * 2, 20, 0.9), p(43 - back * 2, 75, 1.8)])],
      );
    case 'braids':
      return [-40, -30, 30, 40]
        .map((x, i) => {
          // The knots are 14 high but 10 apart, so they overlap into one plait. Down its length a
          // braid spreads outward by 12% and takes up more of the sway.
          const knots = Array.from({ length: 15 }, (_, k) => {
            const t = k / 14;
            const here = p(x * (1 + t * 0.12), 4 + k * 10, t * 1.3);
            return `M${here.x - 5.6} ${here.y}a5.6 7 0 1 0 11.2 0a5.6 7 0 1 0 -11.2 0`;
          }).join('');
          // The remainder is 0 for the first and last braid, so the two outer ones get the darker
          // colour.
          return sheet.part(knots, { colour: i % 3 ? face.hair : hair.colour }, { depth: 4 });
        })
        .join('');
    case 'afro':
      // Twenty tufts on this ring lie about 18 apart and are 20 wide, so the edge stays closed.
      return tufts(face, sheet, ringOf(59, 57, -16, 20), 10);
    case 'curls':
      // Tufts below y 20 take half the sway; those above rest on the head and do not move.
      return tufts(
        face,
        sheet,
        ringOf(51, 62, 4, 18).map(q => pt(q.x + w * (q.y > 20 ? 0.5 : 0), q.y)),
        11,
      );
    case 'bun':
      return sheet.part(
        blob(ringOf(21, 18, -70, 8).map(q => pt(q.x + back * 0.8, q.y))),
        { colour: face.hair, sheen: 0.2 },
        {
          depth: 6,
          inside: strands(face, [
            `M${back - 14} -66q10 -16 26 -10`,
            `M${back - 10} -60q12 -14 24 -8`,
          ]),
        },
      );
    // The fallback colour is repeated for the front of the scarf; the two must match, or back and
    // front would look like different cloths.
    case 'scarf':
      return sheet.part(
        blob([
          p(0, -60),
          p(-42, -38),
          p(-46, 10),
          p(-50, 62, 0.2),
          p(-46, 100, 0.5),
          p(0, 112, 0.5),
          p(46, 100, 0.5),
          p(50, 62, 0.2),
          p(46, 10),
          p(42, -38),
        ]),
        { colour: darker(face.cloth ?? '#c8a890', 0.15) },
        { depth: 12 },
      );
    // Crop, fade and quiff show nothing behind the head. A new style without a case also ends up
    // here and draws no back hair.
    default:
      return '';
  }
}

/** What frames the face: the hairline, the fringe, and locks before the ears. */
export function drawHairFront(sheet: Sheet, face: Face, gaze: Gaze): string {
  const p = turned(gaze.turn);
  // Smaller than the 7 used for the back hair, so the locks by the face swing less. Points made
  // with `pt` take this sway and ignore the turn; those made with `p` do the reverse.
  const w = gaze.sway * 4;
  const hair = { colour: face.hair, sheen: 0.3 };
  const draw = (points: readonly Point[], lines: readonly string[] = [], depth = 7) =>
    sheet.part(blob(points), hair, { depth, inside: strands(face, lines) });
  // An arch from the left side over the top to the right. `rise` lifts the top, `low` sets where
  // the sides end, and `out` widens it. Points added after it must run back from right to left
  // along the hairline, or the outline would cross itself.
  const crown = (rise: number, low: number, out = 0) => [
    p(-37 - out, low, -2),
    p(-40 - out, -14, -5),
    p(-34 - out, -42, -6),
    p(-14, -57 - rise, -6),
    p(14, -57 - rise, -6),
    p(34 + out, -42, -6),
    p(40 + out, -14, -5),
    p(37 + out, low, -2),
  ];
  // Curls stand up from a scalp that must not shine through.
  const scalp = `<path d="${blob([...crown(-3, 0), p(31, -14, 4), p(0, -34, 8), p(-31, -14, 4)])}" fill="${face.hair}"/>`;
  // There is no default, as every style has its case; a new one must be added here or the function
  // would return nothing.
  switch (face.style) {
    case 'waves':
    case 'curls': {
      if (face.style === 'curls') {
        // Places and heights are paired by index, so the two lists must stay equally long; a
        // missing height would drop its tuft to 0, the middle of the head.
        const ring = [-40, -31, -18, -4, 10, 23, 34, 41].map((x, i) =>
          p(x, [-8, -29, -40, -43, -42, -38, -26, -6][i] ?? 0, 0),
        );
        return scalp + tufts(face, sheet, ring, 10.5);
      }
      // Parted at the side: one sweep over the brow, and a lock down either cheek.
      return (
        draw(
          [
            p(-14, -59, -5),
            p(-35, -46, -5),
            p(-43, -14, -4),
            pt(-45 + w, 24),
            pt(-42 + w * 1.6, 62),
            pt(-34 + w * 1.4, 44),
            p(-35, 14, 0),
            p(-31, -12, 4),
            p(-21, -27, 8),
          ],
          [line([p(-20, -50, 0), p(-36, -24, 0), pt(-39 + w, 16), pt(-39 + w, 46)])],
        ) +
        draw(
          [
            p(-18, -56, -2),
            p(6, -62, -5),
            p(34, -46, -5),
            p(44, -12, -4),
            pt(46 + w, 26),
            pt(42 + w * 1.6, 66),
            pt(33 + w * 1.4, 46),
            p(36, 16, 0),
            p(32, -8, 5),
            p(17, -20, 9),
            p(-11, -34, 8),
          ],
          [
            line([p(-10, -50, 0), p(18, -42, 4), p(37, -14, 0), pt(40 + w, 24), pt(39 + w, 50)]),
            line([p(-4, -55, 0), p(26, -45, 0), p(41, -10, 0)]),
          ],
        )
      );
    }
    case 'straight':
    case 'bob': {
      const low = face.style === 'bob' ? 46 : 76;
      // `side` mirrors the shape but neither the turn nor the sway, so both halves move the same
      // way. They meet at x 0 and form a middle parting.
      const half = (side: 1 | -1) =>
        draw(
          [
            p(0, -58, -1),
            p(side * 22, -55, -5),
            p(side * 39, -32, -5),
            p(side * 43, 6, -2),
            pt(side * 45 + w, low * 0.6),
            pt(side * 43 + w * 1.5, low),
            pt(side * 31 + w * 1.3, low + 2),
            p(side * 33, 18, 1),
            p(side * 32, -8, 4),
            p(side * 21, -24, 8),
            p(0, -37, 8),
          ],
          [
            line([
              p(side * 8, -52, 0),
              p(side * 32, -26, 0),
              p(side * 38, 14, 0),
              pt(side * 38 + w, low),
            ]),
            line([p(side * 14, -54, 0), p(side * 37, -24, 0), p(side * 41, 10, 0)]),
          ],
        );
      return half(-1) + half(1);
    }
    case 'fringe':
      // The hairline comes down to y -13, which covers the brow, while bun, pony and braids leave
      // it free up to -34.
      return draw(
        [
          ...crown(2, 8, 3),
          pt(46 + w, 42),
          pt(33 + w, 44),
          p(34, 12, 1),
          p(31, -9, 4),
          p(12, -13, 9),
          p(-12, -13, 9),
          p(-31, -9, 4),
          p(-34, 12, 1),
          pt(-33 + w, 44),
          pt(-46 + w, 42),
        ],
        [-22, -12, -2, 8, 18, 27].map(x =>
          line([p(x * 0.5, -56, 0), p(x, -34, 5), p(x * 1.08, -14, 8)]),
        ),
      );
    case 'bun':
    case 'pony':
    case 'braids': {
      // Combed-back strands start along the hairline and draw together toward the crown: the one
      // at x 27 passes 21.6 and ends at 8.1. Those nearer the middle start higher, at -42.5 for x
      // 6 against -32 for x 27.
      const lines = [-27, -17, -6, 6, 17, 27].map(x =>
        line([p(x, -32 - (27 - Math.abs(x)) * 0.5, 7), p(x * 0.8, -47, 0), p(x * 0.3, -60, -5)]),
      );
      return draw(
        [
          ...crown(1, 2),
          p(34, -6, 3),
          p(30, -17, 6),
          p(16, -30, 9),
          p(0, -34, 10),
          p(-16, -30, 9),
          p(-30, -17, 6),
          p(-34, -6, 3),
        ],
        lines,
      );
    }
    case 'afro': {
      const ring = [-43, -36, -24, -9, 8, 23, 36, 43].map((x, i) =>
        p(x, [-6, -26, -36, -41, -41, -36, -26, -6][i] ?? 0, 2),
      );
      return scalp + tufts(face, sheet, ring, 10);
    }
    case 'crop':
    case 'quiff': {
      // A quiff lifts the highest point to -67, where a crop has -61. The neighbouring points take
      // 0.6 and 0.7 of the rise, so the top swells smoothly.
      const rise = face.style === 'quiff' ? 7 : 1;
      return draw(
        [
          p(-36, 4, -2),
          p(-39, -18, -4),
          p(-35, -44, -5),
          p(-18, -58 - rise * 0.6, -3),
          p(8, -60 - rise, 0),
          p(32, -50 - rise * 0.7, -3),
          p(39, -20, -4),
          p(36, 4, -2),
          p(32, -14, 3),
          p(27, -27, 6),
          p(8, -32, 9),
          p(-14, -29, 9),
          p(-29, -20, 6),
          p(-32, -12, 3),
        ],
        [-20, -10, 0, 10, 20].map(x =>
          line([p(x, -36, 6), p(x + 4, -50, 2), p(x + 14, -58 - rise * 0.7, 0)]),
        ),
      );
    }
    case 'fade':
      // The half-clear layer lets the skin through as closely cut sides, and the tufts on top of
      // it stay opaque.
      return (
        `<path d="${blob([...crown(-2, 4), p(33, -10, 3), p(28, -26, 6), p(0, -32, 9), p(-28, -26, 6), p(-33, -10, 3)])}" fill="${face.hair}" opacity=".55"/>` +
        tufts(
          face,
          sheet,
          [-29, -20, -8, 5, 18, 28].map((x, i) => p(x, [-33, -41, -46, -47, -43, -34][i] ?? 0, 0)),
          8.5,
        )
      );
    case 'scarf': {
      const cloth = { colour: face.cloth ?? '#c8a890', sheen: 0.2 };
      const fold = darker(cloth.colour, 0.45);
      // One path holds two outlines that run opposite ways round, the cloth and the opening for
      // the face. Under SVG's default fill rule the second cuts a hole in the first; if both ran
      // the same way, the cloth would cover the face.
      return (
        sheet.part(
          `${blob([p(0, -61, -5), p(-28, -53, -5), p(-42, -24, -4), p(-42, 12, -2), p(-41, 52, 1), p(-30, 90, 0), p(30, 90, 0), p(41, 52, 1), p(42, 12, -2), p(42, -24, -4), p(28, -53, -5)])}${blob([p(0, -38, 9), p(24, -28, 7), p(31, -4, 4), p(29, 22, 6), p(17, 43, 9), p(0, 51, 12), p(-17, 43, 9), p(-29, 22, 6), p(-31, -4, 4), p(-24, -28, 7)])}`,
          cloth,
          { depth: 8, soft: 0.5 },
        ) +
        `<g fill="${fold}" opacity=".28"><path d="${lens(p(-38, 4, 0), p(22, 80, 2), 2.4, 12)}"/><path d="${lens(p(-40, 30, 0), p(4, 88, 2), 2.2, 8)}"/><path d="${lens(p(37, 20, 0), p(14, 72, 4), 1.8, -7)}"/></g>`
      );
    }
  }
}
