import { blob, lens, pt } from '../ink/geometry';
import { darker, lighter, type Sheet } from '../ink/paint';
import { type Backdrop, box, floor, glow, plant, pot, sunPatch, wall, wave } from './stage';

export const arch =
  (tone: { wall: string; niche: string; floor: string; leaf: string }): Backdrop =>
  (sheet, time) => [
    {
      near: 0.2,
      body:
        wall(sheet, lighter(tone.wall, 0.2), tone.wall) +
        `<path d="M118 1012V430a242 242 0 0 1 484 0V1012Z" fill="${sheet.gradient([
          [0, darker(tone.niche, 0.16)],
          [0.7, tone.niche],
        ])}"/>` +
        `<path d="M118 1012V430a242 242 0 0 1 484 0V1012h-30V446a212 216 0 0 0 -424 0V1012Z" fill="${darker(tone.niche, 0.3)}" opacity=".28"/>` +
        sunPatch(300, 250, '#fff3d6', 0.34) +
        `<g opacity=".13" transform="translate(470 820)">${plant(0, 0, 330, '#3a1a2c', time, 8, 5)}</g>`,
    },
    {
      near: 0.45,
      body:
        floor(sheet, tone.floor) +
        box(-200, 1004, 1120, 10, lighter(tone.wall, 0.4), 'opacity=".7"') +
        `<ellipse cx="360" cy="1150" rx="330" ry="74" fill="${lighter(tone.floor, 0.3)}" opacity=".6"/>` +
        plant(88, 930, 300, tone.leaf, time, 9, 8) +
        pot(sheet, 88, 920, 104, 130, lighter(tone.niche, 0.35)),
    },
  ];

export const gallery =
  (tone: {
    wall: string;
    floor: string;
    art: readonly [string, string, string, string];
  }): Backdrop =>
  (sheet, time) => {
    const [ground, one, two, three] = tone.art;
    return [
      {
        near: 0.25,
        body:
          wall(sheet, tone.wall, darker(tone.wall, 0.07)) +
          `<path d="M70 -60L-60 1010H480L290 -60Z" fill="#fff" opacity=".16"/><path d="M430 -60L330 1010H820L640 -60Z" fill="#fff" opacity=".13"/>` +
          box(92, 184, 548, 640, '#2a1230', 'opacity=".16"') +
          box(80, 168, 548, 640, '#fffaf2') +
          box(94, 182, 520, 612, ground) +
          `<g clip-path="${sheet.clip('M94 182h520v612H94Z')}">` +
          `<circle cx="${450 + wave(time) * 3}" cy="370" r="150" fill="${one}"/>` +
          `<path d="${blob([pt(60, 560), pt(200, 440), pt(330, 560), pt(470, 500), pt(660, 640), pt(640, 840), pt(60, 840)])}" fill="${two}"/>` +
          `<path d="M150 182V470a70 70 0 0 0 140 0V182Z" fill="${three}"/>` +
          `<path d="M94 690Q260 620 400 700T640 690" fill="none" stroke="${one}" stroke-width="24"/></g>`,
      },
      {
        near: 0.5,
        body:
          floor(sheet, tone.floor) +
          box(-200, 1000, 1120, 14, lighter(tone.wall, 0.5)) +
          `<path d="M-60 1014L-220 1290M140 1014L60 1290M340 1014L330 1290M540 1014L610 1290M740 1014L880 1290" stroke="${darker(tone.floor, 0.3)}" stroke-width="3" opacity=".35"/>` +
          `<ellipse cx="84" cy="1112" rx="150" ry="13" fill="#2a1230" opacity=".2"/>` +
          box(-60, 1000, 250, 30, '#6b4636', 'rx="6"') +
          '<path d="M-30 1030V1108M160 1030V1108" stroke="#3a2724" stroke-width="9"/>',
      },
    ];
  };

export const living =
  (tone: { wall: string; sofa: string; floor: string; rug: string }): Backdrop =>
  (sheet, time) => {
    const drape = (x: number, flip: number) => {
      const w = 78 + wave(time, 1, flip * 0.2) * 5;
      return (
        `<path d="M${x} 120C${x + flip * w * 0.6} 420 ${x + flip * w * 0.5} 700 ${x + flip * w} 960H${x - flip * 30}V120Z" fill="#fff6e6" opacity=".93"/>` +
        `<path d="${lens(pt(x + flip * 6, 130), pt(x + flip * w * 0.55, 958), 7, 4)}${lens(pt(x - flip * 12, 130), pt(x + flip * 4, 958), 6, -3)}" fill="#c59f86" opacity=".3"/>`
      );
    };
    return [
      {
        near: 0.22,
        body:
          wall(sheet, lighter(tone.wall, 0.12), tone.wall) +
          box(120, 130, 330, 560, '#fffaf0') +
          box(
            136,
            146,
            298,
            528,
            sheet.gradient([
              [0, '#a5d4de'],
              [0.7, '#fdebc8'],
            ]),
          ) +
          `<path d="M136 600Q210 520 290 580T434 560V674H136Z" fill="#8db48e"/>` +
          box(280, 146, 9, 528, '#fffaf0') +
          box(136, 400, 298, 9, '#fffaf0') +
          drape(112, 1) +
          drape(458, -1) +
          box(60, 112, 460, 10, '#7a5240') +
          sunPatch(500, 560, '#fff3d6', 0.25) +
          box(566, 210, 120, 160, '#fffaf0') +
          `<circle cx="626" cy="280" r="36" fill="${tone.sofa}"/><path d="M580 350q46 -50 92 0Z" fill="${tone.rug}"/>`,
      },
      {
        near: 0.45,
        body:
          floor(sheet, tone.floor) +
          box(-200, 1000, 1120, 12, lighter(tone.wall, 0.45)) +
          sheet.part(
            'M-90 800Q-90 740 -30 740H250Q300 740 300 800V1070H-90Z',
            { colour: tone.sofa },
            { depth: 20 },
          ) +
          sheet.part(
            'M-90 890H262Q284 890 284 912V990H-90Z',
            { colour: lighter(tone.sofa, 0.15) },
            { depth: 14 },
          ) +
          sheet.part(
            'M262 850Q262 826 290 826H306Q334 826 334 850V1076H262Z',
            { colour: tone.sofa },
            { depth: 14 },
          ) +
          sheet.part('M60 790L150 776L166 884L76 898Z', { colour: tone.rug }, { depth: 9 }) +
          `<ellipse cx="400" cy="1180" rx="400" ry="92" fill="${tone.rug}"/><ellipse cx="400" cy="1180" rx="360" ry="78" fill="none" stroke="#fff6e6" stroke-width="5" opacity=".6"/>` +
          `<path d="M640 1070V560M600 1076H680" stroke="#3f2c33" stroke-width="7"/>${glow(sheet, 640, 540, 190, '#ffe7ae', 0.55)}<path d="M596 572L616 480H664L684 572Z" fill="#ffedc4"/>`,
      },
    ];
  };

function railCloth(
  sheet: Sheet,
  x: number,
  y: number,
  w: number,
  h: number,
  colour: string,
  sway: number,
): string {
  const shape = `M${x} ${y + 12}Q${x + w / 2} ${y - 10} ${x + w} ${y + 12}L${x + w + 5 + sway} ${y + h}Q${x + w / 2 + sway} ${y + h + 9} ${x - 5 + sway} ${y + h}Z`;
  return `<path d="M${x + w / 2} ${y + 4}v-18q0 -9 8 -7" fill="none" stroke="#5d4a50" stroke-width="3"/>${sheet.part(shape, { colour }, { depth: 8, inside: `<path d="${lens(pt(x + w * 0.35, y + 40), pt(x + w * 0.3 + sway, y + h), 3)}${lens(pt(x + w * 0.7, y + 30), pt(x + w * 0.72 + sway, y + h), 3)}" fill="#2a1230" opacity=".2"/>` })}`;
}

export const boutique =
  (tone: { wall: string; rail: readonly string[]; floor: string }): Backdrop =>
  (sheet, time) => [
    {
      near: 0.22,
      body:
        wall(sheet, lighter(tone.wall, 0.14), tone.wall) +
        `<path d="${Array.from({ length: 15 }, (_, i) => `M${-30 + i * 56} -60V1010`).join('')}" stroke="${darker(tone.wall, 0.25)}" stroke-width="3" opacity=".25"/>` +
        box(420, 300, 400, 16, '#8a5f48') +
        box(420, 470, 400, 16, '#8a5f48') +
        [
          [452, 300],
          [548, 300],
          [640, 300],
          [470, 470],
          [570, 470],
          [660, 470],
        ]
          .map(([x = 0, y = 0], i) => {
            const colour = tone.rail[(i * 2 + 1) % tone.rail.length] ?? '#c86b54';
            return i % 2
              ? sheet.part(`M${x} ${y}v-44q0 -8 8 -8h50q8 0 8 8v44Z`, { colour }, { depth: 7 }) +
                  `<path d="M${x + 18} ${y - 52}q15 -34 30 0" fill="none" stroke="${darker(colour, 0.3)}" stroke-width="5"/>`
              : sheet.part(
                  `M${x} ${y}v-26q10 6 20 -8q24 22 52 24q6 4 4 10Z`,
                  { colour },
                  { depth: 6 },
                );
          })
          .join('') +
        [150, 360, 570]
          .map(
            x =>
              `<path d="M${x} -60V120" stroke="#4a3238" stroke-width="4"/><path d="M${x - 44} 164a44 44 0 0 1 88 0Z" fill="#e2a85c"/>${glow(sheet, x, 190, 160, '#fff0c0', 0.6)}`,
          )
          .join(''),
    },
    {
      near: 0.42,
      body:
        floor(sheet, tone.floor) +
        box(-200, 1000, 1120, 12, lighter(tone.wall, 0.5)) +
        '<path d="M-100 420H330V1070M290 1074H370" fill="none" stroke="#b98b52" stroke-width="9"/>' +
        Array.from({ length: 7 }, (_, i) =>
          railCloth(
            sheet,
            -40 + i * 50,
            446,
            44,
            [330, 400, 290, 420, 350, 310, 390][i] ?? 330,
            tone.rail[i % tone.rail.length] ?? '#c86b54',
            wave(time, 1, i * 0.08) * 2.4,
          ),
        ).join('') +
        `<ellipse cx="390" cy="1176" rx="360" ry="84" fill="${lighter(tone.floor, 0.4)}" opacity=".7"/>`,
    },
  ];

export const metro: Backdrop = sheet => {
  const tiles = sheet.define(
    id =>
      `<pattern id="${id}" patternUnits="userSpaceOnUse" width="56" height="56"><rect width="56" height="56" fill="#d7b98c"/><rect x="1.5" y="1.5" width="53" height="25" fill="#f4e8cf"/><rect x="-26.5" y="29.5" width="53" height="25" fill="#f1e2c6"/><rect x="29.5" y="29.5" width="53" height="25" fill="#f6ebd5"/></pattern>`,
  );
  return [
    {
      near: 0.25,
      body:
        wall(sheet, '#f4e8cf', '#f4e8cf') +
        box(-200, -200, 1120, 1220, tiles) +
        box(-200, 620, 1120, 56, '#2c6e6b') +
        box(-200, 690, 1120, 14, '#2c6e6b') +
        box(
          -200,
          -200,
          1120,
          1220,
          sheet.gradient([
            [0, '#2a1230', 0.35],
            [0.4, '#2a1230', 0],
            [1, '#2a1230', 0.12],
          ]),
        ) +
        `<circle cx="540" cy="330" r="116" fill="#fffaf0"/><circle cx="540" cy="330" r="100" fill="#e3653f"/><path d="M440 330a100 100 0 0 0 200 0q-50 -44 -100 0t-100 0Z" fill="#f2b84f"/><circle cx="574" cy="276" r="21" fill="#fffaf0"/>` +
        `<path d="M40 ${150}h220v300H40Z" fill="#fffaf0"/><path d="M54 164h192v272H54Z" fill="#f2b84f"/><circle cx="150" cy="270" r="62" fill="#2c6e6b"/><path d="M54 436q90 -120 192 -30v30Z" fill="#e3653f"/>`,
    },
    {
      near: 0.5,
      body:
        floor(sheet, '#a9a39c') +
        box(-200, 1006, 1120, 22, '#f2c84f') +
        box(-200, 1160, 1120, 3, '#6f6a6a', 'opacity=".5"') +
        box(-60, 900, 240, 24, '#a9653f', 'rx="5"') +
        '<path d="M-30 924V1060M150 924V1060" stroke="#40343a" stroke-width="10"/>' +
        glow(sheet, 360, -20, 420, '#fff8dd', 0.5),
    },
  ];
};
