/*
 * Lists the shop's collections as plain data: each ties a title and a backdrop to looks and
 * products by their ids. Nothing is computed here, and the order of the entries is the order in
 * which code that walks the list meets them.
 */
import type { BackdropName } from '../backdrops/backdrops';
import type { ProductId } from './wardrobe';

export type Collection = {
  id: string;
  title: string;
  backdrop: BackdropName;
  /**
   * Plain strings, so a misspelled look id still compiles; matching it to a look is up to whoever
   * edits the list.
   */
  looks: readonly string[];
  /**
   * These are typed, so an id outside `ProductId` fails to compile.
   */
  products: readonly ProductId[];
};

/**
 * An id may stand in more than one collection: `tobin-sea-wall` is in two, and so is
 * `tilda-wrap-dress`. Renaming one means changing each place.
 */
export const collections: readonly Collection[] = [
  {
    id: 'golden-hour',
    title: 'Golden hour',
    backdrop: 'rooftop',
    looks: ['zola-golden-roof', 'tobin-sea-wall', 'mira-cafe-corner'],
    products: [
      'noor-slip-dress',
      'solstice-sandals',
      'tilda-wrap-dress',
      'arbor-camp-shirt',
      'late-sun-perfume',
    ],
  },
  {
    id: 'city-layers',
    title: 'City layers',
    backdrop: 'blueStreet',
    looks: ['dario-last-train', 'kiran-private-view', 'imani-neon-night'],
    products: [
      'fernway-trench',
      'ledger-blazer',
      'halo-bomber',
      'camber-long-coat',
      'quarry-ankle-boots',
    ],
  },
  {
    id: 'garden-party',
    title: 'Garden party',
    backdrop: 'greenhouse',
    looks: ['paloma-greenhouse', 'elif-gallery-day', 'paloma-lilac-spin'],
    products: [
      'piper-gingham-blouse',
      'willow-pleated-skirt',
      'isla-pleated-dress',
      'tilda-wrap-dress',
    ],
  },
  {
    id: 'weekend-knits',
    title: 'Weekend knits',
    backdrop: 'blueLiving',
    looks: ['zola-sunday-in', 'joris-terracotta-steps'],
    products: [
      'ember-roll-neck',
      'harbour-stripe-knit',
      'quarter-check-trousers',
      'canal-straight-jeans',
    ],
  },
  {
    id: 'crisp-and-light',
    title: 'Crisp and light',
    backdrop: 'sea',
    looks: ['odile-soft-studio', 'yuna-fitting-room', 'tobin-sea-wall'],
    products: [
      'cloud-poplin-shirt',
      'dune-wide-trousers',
      'court-low-sneakers',
      'arbor-camp-shirt',
    ],
  },
  {
    id: 'finishing-touches',
    title: 'Finishing touches',
    backdrop: 'plumBoutique',
    looks: ['yuna-fitting-room', 'elif-gallery-day', 'mira-cafe-corner'],
    products: [
      'crescent-bag',
      'market-tote',
      'solstice-sandals',
      'velvet-hour-lipstick',
      'dewfall-serum',
    ],
  },
];
