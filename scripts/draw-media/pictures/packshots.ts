/*
 * Draws one product as an SVG picture of the asked size. The kind of item picks the drawing: a
 * garment is put on an unseen rig, shoes and beauty products are built from fixed paths, and bags
 * come from their own module. Each drawing keeps its own coordinates, because the body goes into
 * the group `fit`, which is scaled and placed later from its measured box. `data-stand` tells that
 * step whether the product stands on the ground or hangs in the middle.
 */
import { type Build, type Pose, Rig } from '../figure/rig';
import { bagShape } from '../garments/bags';
import { drawGarment, drawGarmentSleeve } from '../garments/garment';
import { stand } from '../garments/tops';
import { blob, lens, outline, pt } from '../ink/geometry';
import { darker, lighter, Sheet } from '../ink/paint';
import type { Item, Product } from '../world/wardrobe';

/** Products on a soft ground. Garments keep the shape of a body that nobody sees. */

const FORM: Build = { shoulder: 70, chest: 55, bust: 8, waist: 44, hip: 61, limb: 1.02, height: 1 };
/** Trousers lie wider than they are worn. */
const WIDE: Build = { ...FORM, waist: 56, hip: 77, limb: 1.3 };
/**
 * Both arms hold the same numbers and so do both feet; change them in pairs to keep the garment
 * even.
 */
const HANGING: Pose = {
  hips: { x: 0 },
  chest: {},
  head: {},
  left: { hand: { x: 104, y: 452, z: 10 }, elbow: { x: 1, y: 0, z: -0.2 } },
  right: { hand: { x: 104, y: 452, z: 10 }, elbow: { x: 1, y: 0, z: -0.2 } },
  leftFoot: { x: 40, turn: 6 },
  rightFoot: { x: 40, turn: 6 },
  sway: 0.15,
};

/**
 * Pieces are joined back to front: the inside of the back, then the sleeves, then the garment
 * itself. SVG paints in that order, so the back shows only where the later pieces leave it open.
 */
function ghost(sheet: Sheet, item: Extract<Item, { kind: 'garment' }>): string {
  const { cut } = item;
  const rig = new Rig(cut.kind === 'trousers' ? WIDE : FORM, HANGING, 4);
  // Trousers and skirts get no back panel, nor does a neckline of straps. A coat's `neck` is null,
  // so `collar` has to test for its kind as well.
  const upper = cut.kind === 'top' || cut.kind === 'dress' || cut.kind === 'coat';
  const neck = cut.kind === 'top' ? cut.neck : cut.kind === 'dress' ? cut.top.neck : null;
  const bare = neck === 'straps';
  // A collar stands up around the neck at the back.
  const collar = cut.kind === 'coat' || neck === 'shirt' || neck === 'camp';
  const rim = (s: 1 | -1) => stand(rig, s).inner.slice(0, 1);
  // These points run from side 1 to side -1, because the outline climbs one side, crosses here and
  // comes down the other. Another order would make the panel cross itself.
  const top = collar
    ? [...rim(1), rig.skin(728, 180), ...rim(-1)]
    : [rig.skin(722, 80), rig.skin(719, 180), rig.skin(722, -80)];
  const inside = cut.kind === 'coat' ? cut.lining : darker(cut.fabric.colour, 0.3);
  // Heights grow upwards. A coat with hem 300 starts its back at 306 and goes on through 520, 600,
  // 690 and 706; hem 100 is held at 215. Other cuts start at 640, so the filter leaves 640, 690
  // and 706.
  const low = cut.kind === 'coat' ? Math.max(cut.hem + 6, 215) : 640;
  const side = (s: 1 | -1) =>
    [low, 520, 600, 690, 706].filter(y => y >= low).map(y => rig.edge(y, s, y > 650 ? -9 : -2));
  // The inside of the back, seen through the neckline.
  const back =
    upper && !bare
      ? sheet.part(
          outline(side(1), top, side(-1).reverse()),
          { colour: darker(inside, 0.12) },
          { depth: 14 },
        )
      : '';
  const sleeves = ([1, -1] as const)
    .map(s => drawGarmentSleeve(sheet, rig.arm(s), cut, FORM.limb))
    .join('');
  return back + sleeves + drawGarment(sheet, rig, cut);
}

/** Shoes stand in profile, toe to the right; the second of the pair stands behind. */
function shoe(sheet: Sheet, item: Extract<Item, { kind: 'shoe' }>): string {
  const { kind, fabric } = item.shoe;
  const sole = item.shoe.sole ?? darker(fabric.colour, 0.45);
  const ink = darker(fabric.colour, 0.5);
  const seam = (d: string, alpha = 0.4) =>
    `<path d="${d}" fill="none" stroke="${ink}" stroke-width="2.2" stroke-linecap="round" opacity="${alpha}"/>`;
  const one = () => {
    if (kind === 'sneaker') {
      const upper =
        'M14 118C8 84 12 52 22 34Q34 24 46 36Q66 52 92 40L112 30Q124 30 132 44C150 70 186 82 222 88Q254 94 254 122L250 132H18Z';
      // The upper is painted over the sole's edge, and seams and laces over both. Each lace is a
      // light stroke with a thin dark one 3 units lower, which gives it an underside.
      return (
        sheet.part(
          'M10 118Q130 130 256 114Q266 130 256 146Q250 152 236 152H26Q10 152 8 138Z',
          { colour: sole },
          { depth: 7 },
        ) +
        sheet.part(upper, fabric, {
          depth: 12,
          inside:
            `<path d="M14 118C8 84 12 52 22 34L48 44Q58 84 48 122Z" fill="#2c6e6b"/>` +
            `<path d="M196 82Q222 86 254 100V134H182Q178 104 196 82Z" fill="${darker(fabric.colour, 0.08)}"/>`,
        }) +
        seam('M108 42Q120 84 182 100M62 58Q74 96 66 120M10 132Q130 142 258 128') +
        `<path d="M118 56l26 -12M130 68l26 -11M144 78l25 -10M158 87l24 -9" stroke="#fffdf8" stroke-width="6.5" stroke-linecap="round"/><path d="M118 59l26 -12M130 71l26 -11M144 81l25 -10M158 90l24 -9" stroke="${ink}" stroke-width="1.4" opacity=".35"/>`
      );
    }
    if (kind === 'boot') {
      const upper =
        'M40 -70Q84 -62 124 -72C126 -20 128 14 148 36C178 60 222 68 240 96Q246 112 242 124L138 126Q96 112 74 112L38 118C28 70 44 10 40 -70Z';
      // Heel and sole come first so that the upper hides where they join it.
      return (
        sheet.part('M38 110H84L80 160H44Z', { colour: sole }, { depth: 8 }) +
        sheet.part(
          'M76 110Q110 112 140 122L246 118Q250 134 238 134H138Q104 124 76 122Z',
          { colour: sole },
          { depth: 3 },
        ) +
        sheet.part(upper, fabric, {
          depth: 15,
          inside: `<path d="M84 -66L114 -66Q112 -10 98 24Q84 -10 84 -66Z" fill="${darker(fabric.colour, 0.5)}"/><path d="${lens(pt(150, 52), pt(216, 88), 5, 3)}${lens(pt(58, -50), pt(56, 60), 5, 3)}" fill="${lighter(fabric.colour, 0.7)}" opacity=".3"/>`,
        }) +
        seam('M44 98Q100 86 150 112M60 -66q-2 -16 10 -16t8 18', 0.6)
      );
    }
    // Any kind but sneaker and boot ends up here. The straps come after the footbed so that they
    // cross over it, and the ankle strap is a stroke that takes just the fabric's colour.
    return (
      sheet.part('M22 44L62 60Q60 110 52 156H28Q30 100 22 44Z', { colour: sole }, { depth: 8 }) +
      sheet.part(
        'M18 34Q50 40 84 68C116 96 150 122 182 128H246Q262 132 258 142Q254 148 240 148H176C132 142 98 104 70 78Q44 58 20 52Z',
        { colour: sole },
        { depth: 6 },
      ) +
      sheet.part(
        'M18 28Q52 32 88 62C120 90 152 116 184 121H246Q254 124 256 132H178C138 126 106 96 76 70Q48 48 20 44Z',
        { colour: lighter(fabric.colour, 0.5) },
        { depth: 4 },
      ) +
      sheet.part(
        'M166 118Q178 76 204 74Q222 78 236 124L218 126Q210 96 200 94Q190 98 186 124Z',
        fabric,
        { depth: 6 },
      ) +
      sheet.part(
        'M204 122Q214 92 232 94Q246 100 252 126L240 128Q236 112 230 110Q222 112 220 126Z',
        fabric,
        { depth: 5 },
      ) +
      `<path d="M22 40C10 -10 24 -38 58 -36S104 -8 92 66" fill="none" stroke="${fabric.colour}" stroke-width="10" stroke-linecap="round"/><path d="M20 -4Q58 16 100 0" fill="none" stroke="${darker(fabric.colour, 0.15)}" stroke-width="9" stroke-linecap="round"/><rect x="92" y="-9" width="15" height="17" rx="4" fill="none" stroke="#f6dc9a" stroke-width="3.4"/>`
    );
  };
  // The far shoe is painted first, 62 to the right, 34 up and slightly smaller, so the near one
  // overlaps it.
  return `<g transform="translate(62 -34) scale(.97)">${one()}</g>${one()}`;
}

function beauty(sheet: Sheet, item: Extract<Item, { kind: 'beauty' }>): string {
  const { colour } = item;
  const gold = sheet.gradient(
    [
      [0, '#b98338'],
      [0.3, '#ffe7ad'],
      [0.55, '#d9a552'],
      [1, '#8a5a26'],
    ],
    0,
  );
  // A radius of half the width rounds the ends fully: 4.5 for a width of 9.
  const shine = (x: number, y: number, w: number, h: number, alpha = 0.5) =>
    `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${w / 2}" fill="#fff" opacity="${alpha}"/>`;
  switch (item.shape) {
    case 'lipstick': {
      const cap = sheet.gradient(
        [
          [0, darker(colour, 0.55)],
          [0.35, colour],
          [1, darker(colour, 0.6)],
        ],
        0,
      );
      // Neighbouring pieces overlap so that no gap shows: the colour stick ends at -36 under metal
      // that starts at -40, and that metal ends at 22 under a base that starts at 20.
      return (
        sheet.part(
          'M-26 -36V-112Q-24 -150 14 -164Q26 -166 26 -150V-36Z',
          { colour, sheen: 0.4 },
          {
            depth: 10,
            inside: `<path d="M-26 -112Q-10 -96 26 -150V-170H-30Z" fill="${lighter(colour, 0.35)}" opacity=".6"/>`,
          },
        ) +
        `<rect x="-32" y="-40" width="64" height="62" rx="3" fill="${gold}"/><path d="M-32 -28H32M-32 12H32" stroke="#8a5a26" stroke-width="2" opacity=".5"/>` +
        `<rect x="-40" y="20" width="80" height="104" rx="5" fill="${cap}"/>${shine(-26, 30, 7, 84, 0.35)}` +
        `<g transform="translate(104 92) rotate(90)"><rect x="-40" y="-62" width="72" height="124" rx="6" fill="${cap}"/><rect x="-40" y="-62" width="72" height="12" fill="${gold}"/>${shine(-27, -42, 7, 92, 0.35)}</g>`
      );
    }
    case 'perfume': {
      const liquid = sheet.gradient([
        [0, lighter(colour, 0.5)],
        [1, darker(colour, 0.1)],
      ]);
      // The neck runs from -70 to -52, reaching past the cap's lower edge at -68 and the top of
      // the glass at 20 - 76 = -56.
      return (
        `<rect x="-32" y="-132" width="64" height="64" rx="9" fill="${gold}"/><path d="M-32 -116H32M-32 -84H32" stroke="#8a5a26" stroke-width="2" opacity=".4"/>` +
        '<rect x="-18" y="-70" width="36" height="18" fill="#e9c27a"/>' +
        `<path d="M-84 124V20A84 76 0 0 1 84 20V124Q84 136 72 136H-72Q-84 136 -84 124Z" fill="#fff8ea"/>` +
        `<path d="M-70 112V24A70 62 0 0 1 70 24V112Q70 122 60 122H-60Q-70 122 -70 112Z" fill="${liquid}"/>` +
        `<path d="M-70 24Q-30 10 0 22T70 22A70 62 0 0 0 -70 24Z" fill="#fff3d2" opacity=".85"/>` +
        `<circle cx="0" cy="66" r="26" fill="#fff8ea" opacity=".9"/><path d="M-17 72a17 17 0 0 1 34 0ZM-26 72h52" fill="${colour}" stroke="${colour}" stroke-width="3"/>` +
        shine(-60, 22, 9, 84, 0.55) +
        shine(52, 44, 5, 58, 0.4)
      );
    }
    case 'serum': {
      const glass = sheet.gradient(
        [
          [0, darker(colour, 0.3)],
          [0.3, lighter(colour, 0.35)],
          [0.7, colour],
          [1, darker(colour, 0.4)],
        ],
        0,
      );
      // The label covers the full width of the glass from 4 to 90. The two shines on the glass end
      // at -2 and start at 96, so they stay clear of it.
      return (
        '<path d="M-17 -118V-158Q-17 -178 0 -178T17 -158V-118Z" fill="#3a3136"/>' +
        shine(-9, -166, 5, 40, 0.25) +
        `<rect x="-26" y="-120" width="52" height="42" rx="4" fill="${gold}"/><path d="M-18 -118V-80M-8 -118V-80M2 -118V-80M12 -118V-80" stroke="#8a5a26" stroke-width="2" opacity=".35"/>` +
        `<path d="M-22 -80H22V-66Q62 -58 62 -26V116Q62 130 48 130H-48Q-62 130 -62 116V-26Q-62 -58 -22 -66Z" fill="${glass}"/>` +
        `<rect x="-62" y="4" width="124" height="86" fill="#fbf6ea"/>` +
        `<path d="${blob([pt(0, 22), pt(17, 48), pt(0, 72), pt(-17, 48)])}" fill="${colour}"/><path d="M0 26V72" stroke="#fbf6ea" stroke-width="2"/>` +
        shine(-50, -30, 8, 28, 0.5) +
        shine(-50, 96, 8, 24, 0.4)
      );
    }
  }
}

/** The renderer fits the group `fit` into the free part of the picture. */
export function drawPackshot(product: Product, width: number, height: number): string {
  // The light side is fixed, so all packshots are lit alike.
  const sheet = new Sheet({ side: 1, shade: '#3a1a44', glow: '#fffaf0' });
  const { item, ground } = product;
  const body =
    item.kind === 'garment'
      ? ghost(sheet, item)
      : item.kind === 'shoe'
        ? shoe(sheet, item)
        : item.kind === 'bag'
          ? bagShape(sheet, item.bag, item.bag.kind === 'tote' ? 62 : 74)
          : beauty(sheet, item);
  const hangs = item.kind === 'garment';
  const light = sheet.gradient(
    [
      [0, lighter(ground, 0.55)],
      [1, ground],
    ],
    70,
  );
  const blur = sheet.define(
    id =>
      `<filter id="${id}" x="-30%" y="-30%" width="160%" height="160%"><feDropShadow dx="-9" dy="13" stdDeviation="11" flood-color="#4a2a3a" flood-opacity=".24"/></filter>`,
  );
  // A standing product gets a floor and a soft shadow. At height 1000 the floor starts at 730 and
  // the shadow centres on 815, close to the 820 where fitting puts the product's lowest edge;
  // change these together.
  const base = hangs
    ? ''
    : `<rect y="${height * 0.73}" width="${width}" height="${height}" fill="${sheet.gradient([
        [0, darker(ground, 0.1)],
        [0.6, ground],
      ])}" opacity=".7"/><ellipse cx="${width * 0.48}" cy="${height * 0.815}" rx="${width * 0.33}" ry="${height * 0.05}" fill="${sheet.glow('#4a2a3a', 0.55)}"/>`;
  // The filter sits on a group outside `fit`, so the fitting scale changes the product but not the
  // offset or blur of its shadow. The id and the 0 or 1 in `data-stand` are read by the fitting
  // step.
  return sheet.wrap(
    width,
    height,
    `<rect width="${width}" height="${height}" fill="${light}"/>${base}` +
      `<g filter="${hangs ? blur : ''}"><g id="fit" data-stand="${hangs ? 0 : 1}">${body}</g></g>`,
  );
}
