import type { BackdropName } from '../backdrops/backdrops';
import { arms, lean, type Motion, posing, walking } from '../figure/motion';
import type { PersonId } from './people';
import type { basics, ProductId } from './wardrobe';

/** The sixteen looks of the Feed: who wears what, where, and how they move. */

export type LookPlan = {
  id: string;
  person: PersonId;
  products: readonly ProductId[];
  basics?: readonly (keyof typeof basics)[];
  backdrop: BackdropName;
  motion: Motion;
  seconds: number;
  /** How large the person stands in the picture: 1.2 shows them whole, 1.5 down to the shins. */
  size: number;
  light: 1 | -1;
  bag?: { carry: 'shoulder' | 'hand'; side: 1 | -1 };
  mirror?: boolean;
  /** How much the camera moves; 0 stands still. */
  camera?: number;
  necklace?: string;
};

const { atHair, atLapel, carrying, inPocket, onHip, out, raised } = arms;

export const looks: readonly LookPlan[] = [
  {
    id: 'mira-cafe-corner',
    person: 'mira',
    products: ['tilda-wrap-dress', 'solstice-sandals', 'crescent-bag'],
    backdrop: 'cafe',
    seconds: 6,
    size: 1.2,
    light: 1,
    necklace: '#e8c069',
    bag: { carry: 'hand', side: -1 },
    motion: posing([
      { at: 0, stance: lean(1, { left: onHip, right: carrying, turn: -10, look: 8 }) },
      { at: 0.3, stance: lean(-1, { left: out, right: carrying, turn: 34, look: 26, smile: 1 }) },
      {
        at: 0.62,
        stance: lean(1, { left: atHair, right: carrying, turn: -24, look: -14, smile: 0.9 }),
      },
    ]),
  },
  {
    id: 'tobin-sea-wall',
    person: 'tobin',
    products: ['arbor-camp-shirt', 'dune-wide-trousers', 'court-low-sneakers'],
    backdrop: 'sea',
    seconds: 6,
    size: 1.18,
    light: 1,
    motion: posing([
      { at: 0, stance: lean(-1, { left: inPocket, right: inPocket, turn: 14, look: 20 }) },
      {
        at: 0.42,
        stance: lean(1, { left: inPocket, right: raised, turn: -18, look: -10, smile: 1 }),
      },
      { at: 0.7, stance: lean(1, { left: inPocket, right: inPocket, turn: -12, look: -22 }) },
    ]),
  },
  {
    id: 'yuna-morning-walk',
    person: 'yuna',
    products: ['camber-long-coat', 'canal-straight-jeans', 'quarry-ankle-boots', 'crescent-bag'],
    basics: ['tee'],
    backdrop: 'morningStreet',
    seconds: 6,
    size: 1.2,
    light: 1,
    bag: { carry: 'shoulder', side: -1 },
    motion: walking(1, 5),
  },
  {
    id: 'zola-golden-roof',
    person: 'zola',
    products: ['noor-slip-dress', 'solstice-sandals', 'velvet-hour-lipstick'],
    backdrop: 'rooftop',
    seconds: 7,
    size: 1.2,
    light: 1,
    motion: posing([
      { at: 0, stance: lean(-1, { right: onHip, turn: -16, look: -6, smile: 0.7 }) },
      { at: 0.34, stance: lean(1, { right: atHair, left: out, turn: 26, look: 20, smile: 0.9 }) },
      { at: 0.68, stance: lean(1, { right: onHip, left: onHip, turn: 4, look: -16, smile: 1 }) },
    ]),
  },
  {
    id: 'elif-gallery-day',
    person: 'elif',
    products: ['isla-pleated-dress', 'solstice-sandals', 'market-tote'],
    backdrop: 'sageGallery',
    seconds: 6,
    size: 1.2,
    light: -1,
    bag: { carry: 'hand', side: 1 },
    motion: posing([
      { at: 0, stance: lean(1, { left: carrying, turn: 16, look: 10 }) },
      {
        at: 0.36,
        stance: lean(-1, { left: carrying, right: out, turn: -32, look: -22, smile: 0.9 }),
      },
      {
        at: 0.68,
        stance: lean(-1, { left: carrying, right: onHip, turn: -6, look: 12, smile: 0.8 }),
      },
    ]),
  },
  {
    id: 'joris-terracotta-steps',
    person: 'joris',
    products: ['ember-roll-neck', 'quarter-check-trousers', 'quarry-ankle-boots'],
    backdrop: 'stairs',
    seconds: 6,
    size: 1.45,
    light: 1,
    motion: posing([
      { at: 0, stance: lean(1, { left: inPocket, right: inPocket, turn: -14, look: 4 }) },
      {
        at: 0.34,
        stance: lean(-1, { left: inPocket, right: atHair, turn: 22, look: 24, smile: 0.9 }),
      },
      { at: 0.7, stance: lean(-1, { left: inPocket, right: inPocket, turn: 16, look: -14 }) },
    ]),
  },
  {
    id: 'paloma-greenhouse',
    person: 'paloma',
    products: ['piper-gingham-blouse', 'willow-pleated-skirt', 'solstice-sandals'],
    backdrop: 'greenhouse',
    seconds: 6,
    size: 1.2,
    light: 1,
    motion: posing([
      { at: 0, stance: lean(-1, { left: onHip, right: onHip, turn: 8, look: 0, smile: 0.8 }) },
      { at: 0.28, stance: lean(1, { left: out, right: out, turn: -36, look: -26, smile: 1 }) },
      { at: 0.58, stance: lean(-1, { left: out, right: out, turn: 36, look: 24, smile: 1 }) },
    ]),
  },
  {
    id: 'freya-errand-run',
    person: 'freya',
    products: ['harbour-stripe-knit', 'canal-straight-jeans', 'court-low-sneakers', 'market-tote'],
    backdrop: 'blueStreet',
    seconds: 6,
    size: 1.2,
    light: 1,
    bag: { carry: 'shoulder', side: -1 },
    mirror: true,
    motion: walking(1, 5),
  },
  {
    id: 'kiran-private-view',
    person: 'kiran',
    products: ['ledger-blazer', 'dune-wide-trousers', 'court-low-sneakers'],
    basics: ['tee'],
    backdrop: 'creamGallery',
    seconds: 6,
    size: 1.42,
    light: -1,
    motion: posing([
      { at: 0, stance: lean(1, { left: inPocket, right: atLapel, turn: 12, look: -8 }) },
      {
        at: 0.4,
        stance: lean(-1, { left: inPocket, right: atLapel, turn: -20, look: -24, smile: 0.7 }),
      },
      {
        at: 0.7,
        stance: lean(-1, { left: inPocket, right: inPocket, turn: -12, look: 14, smile: 0.9 }),
      },
    ]),
  },
  {
    id: 'imani-neon-night',
    person: 'imani',
    products: ['halo-bomber', 'quarter-check-trousers', 'court-low-sneakers'],
    basics: ['blackTee'],
    backdrop: 'night',
    seconds: 5,
    size: 1.48,
    light: -1,
    motion: posing(
      [
        {
          at: 0,
          stance: lean(1, { left: raised, right: inPocket, turn: 18, look: 12, smile: 0.9 }),
        },
        {
          at: 0.25,
          stance: lean(-1, { left: onHip, right: raised, turn: -18, look: -12, smile: 0.7 }),
        },
        { at: 0.5, stance: lean(1, { left: atHair, right: out, turn: 22, look: 20, smile: 1 }) },
        {
          at: 0.75,
          stance: lean(-1, { left: onHip, right: out, turn: -20, look: -8, smile: 0.8 }),
        },
      ],
      1.5,
    ),
  },
  {
    id: 'odile-soft-studio',
    person: 'odile',
    products: [
      'cloud-poplin-shirt',
      'dune-wide-trousers',
      'solstice-sandals',
      'velvet-hour-lipstick',
    ],
    backdrop: 'apricotArch',
    seconds: 7,
    size: 1.6,
    light: 1,
    necklace: '#e8c069',
    motion: posing([
      {
        at: 0,
        stance: lean(-1, { left: inPocket, right: onHip, turn: -14, look: 10, smile: 0.8 }),
      },
      { at: 0.4, stance: lean(1, { left: inPocket, right: out, turn: 26, look: 18, smile: 0.8 }) },
      {
        at: 0.72,
        stance: lean(1, { left: inPocket, right: atLapel, turn: 12, look: -14, smile: 1 }),
      },
    ]),
  },
  {
    id: 'dario-last-train',
    person: 'dario',
    products: [
      'fernway-trench',
      'harbour-stripe-knit',
      'canal-straight-jeans',
      'quarry-ankle-boots',
    ],
    backdrop: 'metro',
    seconds: 6,
    size: 1.18,
    light: -1,
    motion: posing([
      { at: 0, stance: lean(1, { left: atLapel, right: inPocket, turn: -10, look: -14 }) },
      {
        at: 0.36,
        stance: lean(-1, { left: atLapel, right: atLapel, turn: 20, look: 16, smile: 0.9 }),
      },
      {
        at: 0.7,
        stance: lean(1, { left: inPocket, right: inPocket, turn: -18, look: 6, smile: 0.7 }),
      },
    ]),
  },
  {
    id: 'zola-sunday-in',
    person: 'zola',
    products: ['ember-roll-neck', 'willow-pleated-skirt', 'quarry-ankle-boots', 'dewfall-serum'],
    backdrop: 'blueLiving',
    seconds: 6,
    size: 1.38,
    light: -1,
    motion: posing([
      { at: 0, stance: lean(1, { left: onHip, turn: 10, look: -6, smile: 0.8 }) },
      { at: 0.36, stance: lean(-1, { left: out, right: atHair, turn: -28, look: -18, smile: 1 }) },
      { at: 0.68, stance: lean(1, { left: onHip, right: onHip, turn: 24, look: 18, smile: 0.7 }) },
    ]),
  },
  {
    id: 'paloma-lilac-spin',
    person: 'paloma',
    products: ['tilda-wrap-dress', 'quarry-ankle-boots', 'late-sun-perfume'],
    backdrop: 'lilacArch',
    seconds: 6,
    size: 1.2,
    light: 1,
    motion: posing([
      { at: 0, stance: lean(1, { left: onHip, right: out, turn: -20, look: -8, smile: 0.9 }) },
      { at: 0.25, stance: lean(-1, { left: out, right: out, turn: 38, look: 28, smile: 1 }) },
      { at: 0.55, stance: lean(1, { left: atHair, right: onHip, turn: -8, look: 10, smile: 0.8 }) },
    ]),
  },
  {
    id: 'mira-after-work',
    person: 'mira',
    products: ['ledger-blazer', 'noor-slip-dress', 'quarry-ankle-boots'],
    backdrop: 'rosyStreet',
    seconds: 6,
    size: 1.2,
    light: 1,
    necklace: '#e8c069',
    motion: posing([
      { at: 0, stance: lean(-1, { left: atLapel, right: onHip, turn: -14, look: 6, smile: 0.8 }) },
      { at: 0.34, stance: lean(1, { left: atHair, right: onHip, turn: 22, look: 24, smile: 0.7 }) },
      { at: 0.68, stance: lean(1, { left: atLapel, right: out, turn: -20, look: -18, smile: 1 }) },
    ]),
  },
  {
    id: 'yuna-fitting-room',
    person: 'yuna',
    products: ['cloud-poplin-shirt', 'willow-pleated-skirt', 'court-low-sneakers', 'crescent-bag'],
    backdrop: 'plumBoutique',
    seconds: 6,
    size: 1.36,
    light: -1,
    bag: { carry: 'shoulder', side: 1 },
    motion: posing([
      { at: 0, stance: lean(-1, { right: onHip, turn: 14, look: 4, smile: 0.7 }) },
      { at: 0.34, stance: lean(1, { right: atHair, turn: -26, look: -20, smile: 0.9 }) },
      { at: 0.66, stance: lean(-1, { right: out, turn: 30, look: 22, smile: 1 }) },
    ]),
  },
];
