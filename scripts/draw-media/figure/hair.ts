/*
 * Draws hair in two passes that the caller places on either side of the body: the back pass lies
 * under neck and clothes, the front pass over the face. Both choose by the same style name, so a
 * style that needs both halves must be kept matching in the two switches. The back slides against
 * the turn of the head, while front points on the skull go through `turned` and loose ends follow
 * the sway instead. Curly styles build on `tufts`, and smooth ones fill a single outline and lay
 * strands inside it.
 */
import { blob, lens, line, type Point, pt, radians, seeded } from '../ink/geometry';
import { darker, lighter, type Sheet } from '../ink/paint';
import { type Face, type Gaze, turned } from './face';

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
  // A fixed seed gives the same curls at each call, so the hair does not flicker between drawings.
  const random = seeded(19);
  // Two half arcs make a full circle of radius `size` around each ring point.
  const body = ring
    .map(
      p =>
        `M${p.x - size} ${p.y}a${size} ${size} 0 1 1 ${size * 2} 0a${size} ${size} 0 1 1 ${-size * 2} 0`,
    )
    .join('');
  // Each ring point also gives a second one, pulled in to 72 per cent and raised by 4, so curl
  // marks fill the inside as well as the edge: (50, 0) adds (36, -4).
  const curls = ring
    .flatMap(p => [p, pt(p.x * 0.72, p.y * 0.72 - 4)])
    .map(
      p =>
        `M${(p.x - 5 + random(-3, 3)).toFixed(1)} ${(p.y + random(-4, 4)).toFixed(1)}q4 -7 9 -2q3 5 -3 7`,
    )
    .join('');
  // The soft shape and its circles go in as one path, so they are coloured and shaded as a single
  // mass.
  return (
    sheet.part(`${blob(ring)}${body}`, { colour: face.hair }, { depth: 6, soft: 0.3, rim: 0 }) +
    `<path d="${curls}" fill="none" stroke="${lighter(face.hair, 0.4)}" stroke-width="1.7" stroke-linecap="round" opacity=".38"/>`
  );
}

const ringOf = (rx: number, ry: number, cy: number, count: number, from = 0, to = 360) =>
  Array.from({ length: count }, (_, i) => {
    // Angle 0 is the top and angles run clockwise. A full circle divides by `count`, so the last
    // point does not repeat the first: 8 points step by 45 and stop at 315. A part arc divides by
    // `count - 1` to reach both ends, and so needs at least two points.
    const angle = radians(from + ((to - from) * i) / (to - from === 360 ? count : count - 1));
    return pt(Math.sin(angle) * rx, cy - Math.cos(angle) * ry);
  });

/** What falls behind the neck and shoulders. */
export function drawHairBack(sheet: Sheet, face: Face, gaze: Gaze): string {
  const w = gaze.sway * 7;
  // The back of the head moves against the face: a turn of 30 gives -4.
  const back = -Math.sin(radians(gaze.turn)) * 8;
  const hair = { colour: darker(face.hair, 0.12), sheen: 0.2 };
  const lock = (points: readonly Point[], lines: readonly string[] = []) =>
    sheet.part(blob(points), hair, { depth: 8, inside: strands(face, lines) });
  // The third argument is a share of the sway, not the depth shift that `p` takes in
  // `drawHairFront`. Shares grow from 0 at the scalp towards the tips, so locks swing from their
  // roots: with a sway of 1, a share of 1.7 moves a tip by 11.9.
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
    case 'pony':
      // `p` adds `back` to each point, so `24 - back` cancels it and holds the root still, while
      // `56 - back * 2` reverses it for the length of the tail.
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
          const knots = Array.from({ length: 15 }, (_, k) => {
            // Dividing by 14 lets the 15 links run from exactly 0 to 1. Links are 14 high but 10
            // apart, so they overlap into a chain from y 4 to 144, and x spreads by 12 per cent on
            // the way: 40 ends at 44.8.
            const t = k / 14;
            const here = p(x * (1 + t * 0.12), 4 + k * 10, t * 1.3);
            return `M${here.x - 5.6} ${here.y}a5.6 7 0 1 0 11.2 0a5.6 7 0 1 0 -11.2 0`;
          }).join('');
          // The remainder is 0 for the first and last braid, so the two outer ones take the darker
          // tone.
          return sheet.part(knots, { colour: i % 3 ? face.hair : hair.colour }, { depth: 4 });
        })
        .join('');
    case 'afro':
      return tufts(face, sheet, ringOf(59, 57, -16, 20), 10);
    case 'curls':
      // Only points below y 20 swing, at half the sway, so the top of the mass stays on the head.
      return tufts(
        face,
        sheet,
        ringOf(51, 62, 4, 18).map(q => pt(q.x + w * (q.y > 20 ? 0.5 : 0), q.y)),
        11,
      );
    case 'bun':
      // The ring spans y -88 to -52, so its lower edge just meets the top of the skull and the
      // front hair covers the join.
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
    // Crop, fade and quiff have nothing behind the neck.
    default:
      return '';
  }
}

/** What frames the face: the hairline, the fringe, and locks before the ears. */
export function drawHairFront(sheet: Sheet, face: Face, gaze: Gaze): string {
  const p = turned(gaze.turn);
  // Front locks swing less than those at the back, 4 against 7 for a sway of 1.
  const w = gaze.sway * 4;
  const hair = { colour: face.hair, sheen: 0.3 };
  const draw = (points: readonly Point[], lines: readonly string[] = [], depth = 7) =>
    sheet.part(blob(points), hair, { depth, inside: strands(face, lines) });
  // Gives only the outer edge, from left to right over the top; callers must add the hairline from
  // right to left to close the shape. `low` is where the sides end, `rise` lifts the two top
  // points and `out` widens all but those two: `crown(2, 8, 3)` starts at x -40, y 8 and peaks at
  // -59.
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
  switch (face.style) {
    case 'waves':
    case 'curls': {
      // Curls share the case label but leave here; the outlines below are for waves alone.
      if (face.style === 'curls') {
        // Each x is paired with the height at the same index, so the two lists must stay equally
        // long.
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
    case 'bob': {
      const low = 46;
      // One outline serves both sides by flipping x, and both halves meet at x 0 as a middle
      // parting. Points on the skull use `p` and follow the turn; the loose lower ends use `pt`
      // with `w` and follow the sway.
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
      // After the crown the outline goes down the right side, up its inner edge, across the brow
      // at -13 and down the left in the same way. Strands fan out from the crown: 18 starts at 9,
      // passes 18 and ends at 19.44.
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
      // Strands are combed back from the hairline and gather at the crown: 27 runs to 21.6 and
      // then 8.1. Those nearer the middle start higher, so 6 begins at -42.5 and 27 at -32. Bun,
      // pony and braids differ only in the back pass.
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
      // This ring just covers the hairline, reaching x 43 before the tufts; the wider outline of
      // the afro comes from the back pass.
      const ring = [-43, -36, -24, -9, 8, 23, 36, 43].map((x, i) =>
        p(x, [-6, -26, -36, -41, -41, -36, -26, -6][i] ?? 0, 2),
      );
      return scalp + tufts(face, sheet, ring, 10);
    }
    case 'crop':
    case 'quiff': {
      // The extra height is strongest at the off-centre point x 8, which reaches -67 for a quiff
      // and -61 for a crop. Its neighbours get 0.6 and 0.7 of it, so the top slopes.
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
      // The half transparent cap lets the skin show at the sides, and the solid tufts over it are
      // kept to the top of the head.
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
      // Two outlines share one path: the cloth, then the opening for the face. They run in
      // opposite directions, so SVG's default nonzero fill rule leaves the opening empty.
      // Reversing either list would fill it and hide the face, which is painted before the scarf.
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
