/*
 * Paints outdoor scenes as SVG strings and returns them as layers listed from far to near. A
 * backdrop is a function of the sheet and the time, so a frame is computed from scratch and
 * nothing is kept between calls. Movement comes from wave with whole numbers of turns, or from the
 * street's shift, so time 1 looks the same as time 0. Scattered details draw from generators with
 * fixed seeds, which are rebuilt on each call. Within a body, later strings cover earlier ones, so
 * the order of concatenation is part of the picture.
 */
import { line, pt, seeded } from '../ink/geometry';
import { darker, lighter, mix, type Sheet } from '../ink/paint';
import { type Backdrop, box, floor, frond, glow, plant, pot, wall, wave } from './stage';

/**
 * Builds one house whose left edge is x. The wall is painted first, then the trim band, windows,
 * shop front and a thin dark seam on the right edge that parts it from its neighbour. The wall
 * ends at 1012, two units below the top of the pavement at 1010, so no gap shows between them.
 */
function facade(sheet: Sheet, x: number, w: number, colour: string, kind: number): string {
  const trim = lighter(colour, 0.5);
  const glass = sheet.gradient(
    [
      [0, '#8fb0bd'],
      [0.55, '#d7dfd6'],
      [1, '#6f8b9b'],
    ],
    60,
  );
  // For a whole kind from 0 up the remainder is a valid index, so the fallback colour serves only
  // the type checker.
  const shutter = ['#3f6b66', '#a04b3a', '#6d5a86', '#35577a'][kind % 4] ?? '#3f6b66';
  // A house of 390 gets two columns of 195, while those of 230 and 340 get one.
  const columns = w > 360 ? 2 : 1;
  const step = w / columns;
  let windows = '';
  for (let row = 0; row < 3; row += 1) {
    for (let column = 0; column < columns; column += 1) {
      // This is the middle of the window. With x 0 and w 390 the two middles are 97.5 and 292.5.
      // Shutters reach 52 to either side and the flower box 56, so a column needs at least 112.
      const wx = x + step * (column + 0.5);
      // The rows start at 60, 285 and 510. The lowest pane ends at 630, clear of the trim band at
      // 726.
      const wy = 60 + row * 225;
      // The trim box is 6 larger than the glass on each side and must come first, so that only its
      // rim shows as a frame. Shutters start where that rim ends. Only the middle row gets a
      // flower box, with red blooms at positions 0 and 3 and green ones between.
      windows +=
        box(wx - 30, wy - 6, 60, 132, trim) +
        box(wx - 24, wy, 48, 120, glass) +
        box(wx - 1.5, wy, 3, 120, trim) +
        box(wx - 24, wy + 40, 48, 3, trim) +
        box(wx - 52, wy, 22, 120, shutter) +
        box(wx + 30, wy, 22, 120, shutter) +
        (row === 1
          ? `<path d="M${wx - 56} ${wy + 128}h112v6h-112Z" fill="#40303a"/>${[-44, -26, -8, 10, 28, 44].map((d, i) => `<circle cx="${wx + d}" cy="${wy + 120 - (i % 2) * 5}" r="10" fill="${i % 3 ? '#6d9462' : '#e26d5a'}"/>`).join('')}`
          : '');
    }
  }
  const door = x + w * 0.5;
  // Odd kinds get a round-arched door, even kinds a shop window under an awning. The awning has
  // one light stripe for each full 32 of width: a house of 390 gets 12, the last starting 360 from
  // the left edge, which still fits inside the cloth.
  const shop =
    kind % 2
      ? `<path d="M${door - 42} 1010V820a42 42 0 0 1 84 0V1010Z" fill="${shutter}"/><path d="M${door - 30} 1010V824a30 30 0 0 1 60 0V1010Z" fill="${darker(shutter, 0.25)}"/><circle cx="${door + 20}" cy="922" r="4" fill="#e2bd6a"/>`
      : box(x + 24, 800, w - 48, 190, trim) +
        box(x + 34, 810, w - 68, 160, glass) +
        `<path d="M${x + 12} 772H${x + w - 12}L${x + w} 822H${x}Z" fill="${shutter}"/>` +
        Array.from(
          { length: Math.floor(w / 32) },
          (_, i) => `<path d="M${x + 8 + i * 32} 774h14l-2 48h-16Z" fill="#fff4e2" opacity=".85"/>`,
        ).join('');
  return (
    box(
      x,
      -200,
      w,
      1212,
      sheet.gradient([
        [0, colour],
        [1, darker(colour, 0.12)],
      ]),
    ) +
    box(x, 726, w, 12, trim) +
    windows +
    shop +
    box(x + w - 3, -200, 3, 1212, '#2a1230', 'opacity=".2"')
  );
}

/** The width after which the street repeats: a walker passes it once in a clip. */
const STREET = 960;
/**
 * Takes the look of the street first and returns the backdrop itself. With moves set, time slides
 * the street to the left; otherwise it stands still and time has no effect.
 */
export const street =
  (colours: readonly string[], pavement: string, moves: boolean): Backdrop =>
  (sheet, time) => {
    // These widths must add up to STREET (390 + 230 + 340 = 960), or the copies laid side by side
    // would overlap or leave gaps.
    const widths = [390, 230, 340];
    // Lays the row of houses once from shift onwards. Colour and kind depend on the index in the
    // row alone, so each copy looks the same and one can take the place of another when the clip
    // starts again.
    const run = (shift: number) => {
      let x = shift;
      return widths
        .map((w, i) => {
          // Houses wholly outside -200 to 920, the painted width of the stage, are left out to
          // keep the output small.
          const house =
            x > 920 || x + w < -200
              ? ''
              : facade(sheet, x, w, colours[i % colours.length] ?? '#e8c8a8', i);
          // The position must advance for skipped houses too, or the ones after them would land in
          // the wrong place.
          x += w;
          return house;
        })
        .join('');
    };
    // Over the clip the shift runs from 0 to -960, exactly one row, so the copy that began at 960
    // ends where the first one began. The fixed -140 lets a standing street begin partway through
    // a house.
    const shift = moves ? -time * STREET : -140;
    const slabs = Array.from({ length: 14 }, (_, i) => {
      // Fourteen joints 160 apart make a belt of 2240. The remainder keeps its minus sign, so a
      // joint moves left until its sum drops below -700 and then gains 2240: it jumps from -900 to
      // 1340, both out of sight. At the end of a clip, joint 0 has the sum -960 and lies at 1080.
      // The loop closes because 960 is six joints of 160.
      const x = ((i * 160 + shift) % 2240) + (i * 160 + shift < -700 ? 2240 : 0) - 200;
      return `M${x} 1046L${x - 90} 1290`;
    }).join('');
    // Draws a street lamp standing on the kerb line at 1046, with x as the middle of its post.
    const lamp = (x: number) =>
      `<path d="M${x} 1046V380" stroke="#2f2733" stroke-width="9"/><path d="M${x - 22} 380h44l-8 -62h-28Z" fill="#fff0c4"/><path d="M${x - 26} 380h52M${x - 16} 314h32M${x} 314v-14" stroke="#2f2733" stroke-width="7"/><path d="M${x - 13} 1046h26l-5 -46h-16Z" fill="#2f2733"/>`;
    // Three rows are needed: the one before shift fills the left edge, and the one after it fills
    // the right edge as the street slides away. A moving street gives both layers the same near,
    // since houses and pavement already share one shift. Its second lamp, 960 further on, arrives
    // at 640 just as the clip ends.
    return [
      { near: moves ? 0 : 0.3, body: run(shift - STREET) + run(shift) + run(shift + STREET) },
      {
        near: moves ? 0 : 0.6,
        body:
          box(
            -200,
            1010,
            1120,
            500,
            sheet.gradient([
              [0, darker(pavement, 0.2)],
              [0.12, pavement],
              [1, lighter(pavement, 0.15)],
            ]),
          ) +
          box(-200, 1010, 1120, 36, darker(pavement, 0.24)) +
          box(-200, 1042, 1120, 5, lighter(pavement, 0.4)) +
          `<path d="${slabs}M-200 1130H920M-200 1236H920" stroke="${darker(pavement, 0.3)}" stroke-width="2.5" opacity=".4"/>` +
          (moves ? lamp(640 + shift) + lamp(640 + shift + STREET) : lamp(640)),
      },
    ];
  };

/**
 * Stacks the cafe front, the awning with its shadow, and the terrace. Only the awning's edge and
 * the plant move.
 */
export const cafe: Backdrop = (sheet, time) => {
  const stripes = Array.from({ length: 12 }, (_, i) => {
    const x = -60 + i * 72;
    // This is the lowest point of the scallop, between 396 and 400. The straight side ends 18
    // higher and the half circle of radius 18 makes up the rest, so the cloth above 372 stays
    // still. The phase grows by 0.09 for each pair of stripes, which makes the ripple travel
    // sideways.
    const hang = 398 + wave(time, 1, i * 0.09) * 2;
    return `<path d="M${x} 262h36L${x + 36} 372v${hang - 390}a18 18 0 0 1 -36 0Z" fill="#fbf0df"/><path d="M${x + 36} 262h36V372v${hang - 390}a18 18 0 0 1 -36 0Z" fill="#c8523f"/>`;
  }).join('');
  // The chair is drawn around its own middle with the feet at 1085. A flip of 1 keeps it as drawn
  // and -1 would mirror it around x.
  const chair = (x: number, flip: number) =>
    `<g transform="translate(${x} 1085) scale(${flip} 1)" fill="none" stroke="#43302e" stroke-width="6" stroke-linecap="round"><path d="M-34 0L-26 -88H24L34 0M-26 -88L-38 -186Q-36 -204 -14 -202"/><path d="M-34 -166L-30 -100" stroke="#d9a45c" stroke-width="15"/><path d="M-28 -90H24" stroke="#d9a45c" stroke-width="13"/></g>`;
  // Bottles on the shelf vary in height, but all end at 636, the upper edge of the shelf's stroke:
  // for i 2 the top is 582 and the height 54. The window bar comes after lamps, bottles and
  // shelves so that it stands before them. The plant is rooted at 950 and the pot, painted later
  // with its rim at 940, hides the roots.
  return [
    {
      near: 0.25,
      body:
        wall(sheet, '#31504d', '#244340') +
        box(40, 330, 290, 640, '#1c3532') +
        box(
          56,
          346,
          258,
          500,
          sheet.gradient([
            [0, '#f2c987'],
            [0.6, '#e09a5e'],
            [1, '#9d5d45'],
          ]),
        ) +
        glow(sheet, 130, 470, 90, '#fff2c8', 0.9) +
        glow(sheet, 250, 450, 80, '#fff2c8', 0.85) +
        '<path d="M130 346V448M250 346V428" stroke="#3a2320" stroke-width="3"/><path d="M108 470a22 22 0 0 1 44 0ZM228 450a22 22 0 0 1 44 0Z" fill="#3a2320"/>' +
        '<path d="M56 640H314M56 740H314" stroke="#6d3f33" stroke-width="8"/>' +
        [74, 100, 122, 150, 190, 214, 246, 280]
          .map((x, i) =>
            box(
              x,
              640 - 30 - (i % 3) * 14,
              16,
              26 + (i % 3) * 14,
              ['#7c4a3e', '#f3dcae', '#49706a'][i % 3] ?? '',
              'rx="4"',
            ),
          )
          .join('') +
        box(182, 346, 7, 500, '#1c3532') +
        box(390, 360, 210, 650, '#1c3532') +
        box(
          408,
          380,
          174,
          380,
          sheet.gradient([
            [0, '#efc588'],
            [1, '#b56e4d'],
          ]),
        ) +
        '<circle cx="566" cy="800" r="7" fill="#e2bd6a"/>' +
        box(640, 420, 130, 590, '#1c3532') +
        box(652, 434, 130, 400, '#d99760') +
        '<path d="M-200 866H330M600 866H920" stroke="#41645f" stroke-width="4" opacity=".8"/>',
    },
    {
      near: 0.4,
      body: `<path d="M-200 372H920V430H-200Z" fill="#14292a" opacity=".3"/>${stripes}${box(-200, 250, 1120, 16, '#43302e')}`,
    },
    {
      near: 0.55,
      body:
        floor(sheet, '#d8bfa2') +
        '<path d="M-100 1080H820M-100 1180H820M60 1010L-40 1280M250 1010L206 1280M440 1010L474 1280M640 1010L760 1280" stroke="#8d6a58" stroke-width="2.5" opacity=".35"/>' +
        plant(652, 950, 190, '#5f8a58', time, 9, 4) +
        pot(sheet, 652, 940, 96, 110, '#b65f43') +
        chair(100, 1) +
        '<ellipse cx="34" cy="948" rx="84" ry="13" fill="#f6ead8"/><path d="M34 950V1090M-4 1094H72" stroke="#43302e" stroke-width="7"/><path d="M14 940q0 -24 4 -24h24q4 0 4 24Z" fill="#fff"/><path d="M46 922q14 0 0 14" fill="none" stroke="#fff" stroke-width="4"/>',
    },
  ];
};

/**
 * Makes one row of towers as a single path and their lit windows as another. Roofs rise between
 * low and high above base, and the towers run 200 below it so that nearer layers can cover their
 * feet.
 */
function skyline(
  seed: number,
  base: number,
  low: number,
  high: number,
  fill: string,
  lit: string,
  time: number,
): string {
  // The generator starts afresh on each call, so the towers stay put from frame to frame. Width,
  // roof, windows and gap draw from it in turn, and adding or moving a draw changes the whole city
  // after that point.
  const random = seeded(seed);
  let x = -60;
  let body = '';
  let windows = '';
  // A tower is at least 52 wide and steps back by at most 6, so x gains at least 46 each time and
  // the loop ends.
  while (x < 780) {
    const w = random(52, 108);
    const top = base - random(low, high);
    body += `M${x.toFixed(0)} ${base + 200}V${top.toFixed(0)}h${w.toFixed(0)}V${base + 200}Z`;
    // Window rows start 20 below the roof, 28 apart, and stop 10 above base. A roof at 920 over a
    // base of 960 leaves room for one row, at 940.
    for (let wy = top + 20; wy < base - 10; wy += 28) {
      for (let wx = x + 12; wx < x + w - 12; wx += 19) {
        // A number is drawn for each cell, lit or dark, so changing this threshold alters the lit
        // windows but not the towers.
        if (random() > 0.56) {
          windows += `M${wx.toFixed(0)} ${wy.toFixed(0)}h8v12h-8Z`;
        }
      }
    }
    // A negative gap makes neighbours overlap slightly, which does not show because they share one
    // path and one fill.
    x += w + random(-6, 10);
  }
  // The windows shimmer twice per clip, with opacity between 0.71 and 0.85.
  return `<path d="${body}" fill="${fill}"/><path d="${windows}" fill="${lit}" opacity="${(0.78 + wave(time, 2, seed) * 0.07).toFixed(3)}"/>`;
}

const lights = (sheet: Sheet, time: number, y: number) => {
  // A parabola that hangs 70 below y at x 360 and meets y at -80 and 800. With y 130 the lowest
  // point is 200.
  const cord = (x: number) => y + 70 * (1 - ((x - 360) / 440) ** 2);
  const bulbs = Array.from({ length: 10 }, (_, i) => {
    const x = -20 + i * 84;
    // Alpha stays between 0.55 and 0.95. Odd bulbs pulse twice per clip and even ones once; both
    // are whole numbers, as the loop requires.
    const alpha = 0.75 + 0.2 * wave(time, 1 + (i % 2), i * 0.23);
    return `${glow(sheet, x, cord(x) + 14, 46, '#ffd98a', alpha * 0.6)}<circle cx="${x}" cy="${cord(x) + 14}" r="8" fill="#fff0c0"/>`;
  });
  // The cord is drawn through five points of the same curve that places the bulbs, and comes
  // before them so that they cover it.
  return `<path d="${line([-80, 100, 360, 620, 800].map(x => pt(x, cord(x))))}" fill="none" stroke="#2b1b33" stroke-width="3.5"/>${bulbs.join('')}`;
};

/**
 * Sets a dusk sky, two rows of towers and a roof terrace behind one another. The towers reach down
 * to 1100 and 1160, and the terrace floor from 1000 hides their ends. The railing bars run from
 * 806 to 1004, between the two rails, and the string of lights is painted last, over the plant.
 */
export const rooftop: Backdrop = (sheet, time) => [
  {
    near: 0.08,
    body:
      box(
        -200,
        -200,
        1120,
        1500,
        sheet.gradient([
          [0.1, '#47417e'],
          [0.38, '#a0588c'],
          [0.58, '#ee8b72'],
          [0.75, '#fbc98a'],
        ]),
      ) +
      glow(sheet, 520, 690, 330, '#fff0b8', 0.75) +
      '<circle cx="520" cy="690" r="72" fill="#fff0c6"/>' +
      [
        [120, 330, 190],
        [560, 420, 230],
        [250, 520, 260],
      ]
        .map(
          ([x = 0, y = 0, w = 0], i) =>
            `<path d="M${x - w / 2 + wave(time, 1, i * 0.3) * 8} ${y}q${w * 0.2} -26 ${w * 0.45} -12q${w * 0.2} -18 ${w * 0.55} 12Z" fill="#ffd2b0" opacity=".4"/>`,
        )
        .join(''),
  },
  { near: 0.18, body: skyline(5, 900, 120, 330, '#7d4a80', '#ffd9a0', time) },
  { near: 0.32, body: skyline(11, 960, 40, 240, '#4b2f63', '#ffcf7e', time) },
  {
    near: 0.6,
    body:
      floor(sheet, '#8a5a72', 1000) +
      '<path d="M-100 1070H820M-100 1150H820M-100 1240H820" stroke="#4b2f63" stroke-width="3" opacity=".4"/>' +
      `<path d="${Array.from({ length: 24 }, (_, i) => `M${-20 + i * 34} 806V1004`).join('')}" stroke="#2b1b3b" stroke-width="5"/>` +
      box(-200, 796, 1120, 14, '#2b1b3b') +
      box(-200, 990, 1120, 14, '#2b1b3b') +
      plant(36, 950, 210, '#4b6a5e', time, 8, 6) +
      pot(sheet, 36, 940, 110, 120, '#c06a54') +
      lights(sheet, time, 130),
  },
];

export const greenhouse: Backdrop = (sheet, time) => {
  // Seven ribs stand 140 apart from -60 to 780, and all bend to one point above the stage at 360,
  // -60.
  const ribs = Array.from(
    { length: 7 },
    (_, i) => `M${-60 + i * 140} 1010V300Q${-60 + i * 140} 120 360 -60`,
  ).join('');
  // Spreads the plants evenly from -20 to 740, so six of them stand 152 apart. The count must be
  // at least 2, since the step divides by count - 1. Odd ones stand 26 lower and smaller, and each
  // third one is yellower. Seeds run on from the first, so two banks need seeds further apart than
  // their count to avoid repeating plants.
  const bank = (y: number, size: number, colour: string, seed: number, count: number) =>
    Array.from({ length: count }, (_, i) =>
      plant(
        -20 + (i * 760) / (count - 1),
        y + (i % 2) * 26,
        size * (i % 2 ? 0.85 : 1),
        i % 3 ? colour : mix(colour, '#d9b45a', 0.22),
        time,
        7,
        seed + i,
      ),
    ).join('');
  // The ribs are stroked twice, the thin dark copy moved 6 to the right as a shaded edge. In the
  // third layer the floor comes after the plants and flowers, so it hides roots below 1030. The
  // last layer has near 1.5 and lies before the person; its plants are rooted below the stage's
  // lower edge at 1280, so only their leaves reach into view.
  return [
    {
      near: 0.15,
      body:
        wall(sheet, '#dff0e4', '#b4d6bd') +
        glow(sheet, 540, 200, 420, '#fffbe0', 0.9) +
        `<path d="${ribs}M-200 330H920M-200 560H920M-200 790H920" fill="none" stroke="#fbfdf6" stroke-width="9"/><path d="${ribs}" fill="none" stroke="#7fa893" stroke-width="2" opacity=".6" transform="translate(6 0)"/>`,
    },
    { near: 0.3, body: `<g opacity=".75">${bank(1000, 330, '#7fb08a', 3, 6)}</g>` },
    {
      near: 0.5,
      body:
        bank(1030, 250, '#3f7f5c', 21, 6) +
        [
          [70, 770],
          [150, 850],
          [640, 800],
          [590, 900],
          [20, 880],
        ]
          .map(
            ([x = 0, y = 0], i) =>
              `<g transform="translate(${x + wave(time, 1, i * 0.2) * 3} ${y})"><circle r="17" fill="${i % 2 ? '#f2a0a6' : '#f7d774'}"/><circle r="7" fill="#b5485a"/></g>`,
          )
          .join('') +
        floor(sheet, '#dcc7a6', 1030) +
        `<path d="M170 1030H550L760 1290H-40Z" fill="#efe0c4"/><path d="M170 1030L-40 1290M550 1030L760 1290M90 1130H630M10 1230H712" stroke="#b89a76" stroke-width="3" opacity=".5"/>`,
    },
    {
      near: 1.5,
      body: `<g opacity=".96">${plant(-30, 1330, 380, '#25573f', time, 6, 41)}${plant(760, 1350, 400, '#25573f', time, 6, 47)}</g>`,
    },
  ];
};

export const sea: Backdrop = (sheet, time) => {
  const glints = Array.from({ length: 46 }, (_, i) => {
    // Each glint has a generator of its own, so changing the number of glints leaves the others
    // where they are.
    const random = seeded(i + 90);
    const y = random(706, 930);
    // The glints fan out below the sun: they stray up to about 65 from 470 at the top of the water
    // and up to 267 at y 930. The wave adds a drift of 9 either way, with a drawn phase so that
    // they do not move together.
    const x = 470 + random(-1, 1) * (60 + (y - 700) * 0.9) + wave(time, 1, random()) * 9;
    return `M${x.toFixed(1)} ${y.toFixed(1)}h${random(14, 50).toFixed(0)}`;
  }).join('');
  // Hull and sail both hang on this one value, which swings between 156 and 184, so the boat moves
  // as a whole.
  const sail = 170 + wave(time, 1) * 14;
  // The water reaches down to 1108 and the deck from 1000 covers its lower edge. The palm's fronds
  // all grow from 700, 216 and are painted after the trunk, hiding its cut top. An angle of 0
  // points straight up, so the seven angles leave the gap at the lower side of the crown.
  return [
    {
      near: 0.06,
      body:
        wall(sheet, '#6fc0cf', '#ffe3b8') +
        glow(sheet, 500, 420, 360, '#fffbe2', 0.95) +
        '<circle cx="500" cy="420" r="62" fill="#fffbea"/>' +
        `<path d="M-200 690Q-60 600 60 640Q150 610 250 690Z" fill="#8fb0a8"/><path d="M-200 690Q-120 640 20 664Q90 660 150 690Z" fill="#6f9a94"/>` +
        box(
          -200,
          688,
          1120,
          420,
          sheet.gradient([
            [0, '#4aa6b4'],
            [0.6, '#1f7f98'],
            [1, '#176a86'],
          ]),
        ) +
        `<path d="${glints}" stroke="#fff6d2" stroke-width="4" stroke-linecap="round" opacity=".7"/>` +
        `<path d="M${sail} 704L${sail} 610L${sail + 52} 700Z" fill="#fff7e8"/><path d="M${sail - 24} 706h84l-14 16h-56Z" fill="#c8523f"/>`,
    },
    {
      near: 0.5,
      body:
        floor(sheet, '#efd3ae', 1000) +
        '<path d="M-100 1066H820M-100 1150H820M-100 1250H820M120 1000L20 1290M330 1000L310 1290M540 1000L600 1290" stroke="#b98d6b" stroke-width="3" opacity=".35"/>' +
        `<path d="${Array.from({ length: 12 }, (_, i) => `M${-30 + i * 74} 1010V850`).join('')}" stroke="#fffaf0" stroke-width="9"/>` +
        box(-200, 838, 1120, 15, '#fffaf0') +
        box(-200, 920, 1120, 7, '#fffaf0') +
        box(-200, 996, 1120, 16, '#e4c196'),
    },
    {
      near: 0.7,
      body:
        `<path d="M668 1060Q640 640 690 210L716 210Q684 640 712 1060Z" fill="#9a6a4c"/>` +
        [-150, -112, -78, -40, 0, 42, 84]
          .map((angle, i) =>
            frond(
              700,
              216,
              270,
              angle + wave(time, 1, i * 0.1) * 2.6,
              i % 2 ? '#3c8a68' : '#2a6d58',
              0.12,
            ),
          )
          .join(''),
    },
  ];
};

export const night: Backdrop = (sheet, time) => {
  // All circles share this generator and draw x, y and radius in that order, so an extra draw in
  // the loop would move the circles after it.
  const random = seeded(33);
  const bokeh = Array.from({ length: 26 }, (_, i) => {
    const x = random(-20, 740);
    const y = random(380, 900);
    const colour = ['#ff7fa0', '#ffc46b', '#6fd6e0', '#c79bff'][i % 4] ?? '#ffc46b';
    // Opacity stays between 0.16 and 0.44, so no light goes out entirely.
    const alpha = 0.3 + 0.14 * wave(time, 1, i * 0.17);
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${random(14, 42).toFixed(0)}" fill="${colour}" opacity="${alpha.toFixed(3)}"/>`;
  }).join('');
  // Both signs sit in one group with this opacity, between 0.64 and 0.96, and so they pulse
  // together.
  const neon = 0.8 + 0.16 * wave(time, 1, 0.2);
  // Each neon tube is stroked twice, wide and faint for the halo, then narrow and pale for the
  // core. On the wet ground the coloured streaks end at 1280, the lower edge of the stage; the
  // wave bends only their left side, which makes them swell and thin.
  return [
    {
      near: 0.1,
      body:
        wall(sheet, '#191638', '#4a2461') +
        skyline(14, 900, 260, 640, '#241c49', '#ffc98a', time) +
        glow(sheet, 360, 860, 480, '#ff6f8f', 0.4),
    },
    { near: 0.25, body: bokeh },
    {
      near: 0.4,
      body:
        box(-200, 150, 260, 900, '#17122f') +
        box(640, 90, 300, 960, '#17122f') +
        `<g fill="none" stroke-linecap="round" opacity="${neon.toFixed(3)}"><path d="M14 300a70 70 0 1 0 1 0M14 330v120M-46 390h110" stroke="#ff5f8f" stroke-width="20" opacity=".25"/><path d="M14 300a70 70 0 1 0 1 0M14 330v120M-46 390h110" stroke="#ffb3c9" stroke-width="6"/><path d="M690 240l44 90h-88ZM690 380v150" stroke="#4fd8e6" stroke-width="20" opacity=".25"/><path d="M690 240l44 90h-88ZM690 380v150" stroke="#c5f7fb" stroke-width="6"/></g>` +
        glow(sheet, 20, 380, 230, '#ff5f8f', 0.4) +
        glow(sheet, 700, 400, 230, '#4fd8e6', 0.35),
    },
    {
      near: 0.55,
      body:
        box(
          -200,
          1000,
          1120,
          500,
          sheet.gradient([
            [0, '#5a2a63'],
            [0.4, '#2c1c46'],
          ]),
        ) +
        [60, 180, 300, 430, 560, 680]
          .map(
            (x, i) =>
              `<path d="M${x} 1004q${10 + wave(time, 1, i * 0.2) * 5} 130 0 276h26q-10 -140 0 -276Z" fill="${['#ff7fa0', '#ffc46b', '#6fd6e0'][i % 3]}" opacity=".2"/>`,
          )
          .join('') +
        box(-200, 996, 1120, 8, '#7d4a86'),
    },
  ];
};

export const stairs: Backdrop = (sheet, time) => {
  // Each step lies 62 further right and 78 higher than the last, from 330, 940 up to 764, 394. A
  // block is 90 high, so it overlaps the one below by 12 and no wall shows between them. Going
  // from the bottom up leaves the first 62 of each tread visible.
  const steps = Array.from({ length: 8 }, (_, i) => {
    const x = 330 + i * 62;
    const y = 940 - i * 78;
    return (
      box(x, y, 600, 90, i % 2 ? '#e07f5c' : '#e58a66') +
      box(x, y, 600, 16, '#f6b48c') +
      box(x, y + 16, 16, 70, '#b8573f', 'opacity=".5"')
    );
  }).join('');
  // The stems in the front layer end at 960, below the pot's rim at 940, and the pot must follow
  // them to hide those ends. The cloud drifts 8 to either side, once per clip.
  return [
    {
      near: 0.12,
      body:
        wall(sheet, '#3f9fb5', '#a8dcd8') +
        `<path d="M-200 -200H300V1010H-200Z" fill="${sheet.gradient([
          [0, '#f2a27c'],
          [1, '#dd7a59'],
        ])}"/><path d="M300 -200V1010" stroke="#a94c39" stroke-width="4" opacity=".4"/>` +
        `<path d="M60 640V430a70 70 0 0 1 140 0V640Z" fill="#a94c39"/><path d="M84 640V440a58 60 0 0 1 116 -10V640Z" fill="#3f9fb5"/>` +
        `<path d="M-200 -200H300L-60 760H-200Z" fill="#fff0cf" opacity=".2"/>` +
        `<g transform="translate(${520 + wave(time) * 8} 170)" fill="#f4fbf5" opacity=".85"><path d="M-70 20q10 -40 50 -30q24 -34 60 -4q40 -4 36 34Z"/></g>`,
    },
    { near: 0.35, body: steps },
    {
      near: 0.55,
      body:
        floor(sheet, '#f0b48d') +
        '<path d="M330 1020L900 1020V1060L260 1060Z" fill="#b8573f" opacity=".25"/>' +
        [
          [92, 0],
          [52, 60],
          [134, 86],
        ]
          .map(([x = 0, up = 0]) =>
            sheet.part(
              `M${x - 20} 960V${760 + up}a20 20 0 0 1 40 0V960Z`,
              { colour: '#4f8a62', pattern: 'rib' },
              { depth: 10 },
            ),
          )
          .join('') +
        pot(sheet, 92, 940, 136, 116, '#fbe9d2'),
    },
  ];
};
