import type { Collection } from './collections';

export type Scene = Pick<Collection, 'id' | 'backdrop' | 'looks'>;

const scene = (id: string, backdrop: Scene['backdrop'], ...looks: string[]): Scene => ({
  id,
  backdrop,
  looks,
});

/** The pictures of the shop's departments. An id ends in the gender that it is shown to. */
export const departments: readonly Scene[] = [
  scene('new-in-female', 'lilacArch', 'yuna-fitting-room', 'elif-gallery-day'),
  scene('sale-female', 'stairs', 'mira-after-work', 'freya-errand-run'),
  scene('dresses-female', 'rooftop', 'zola-golden-roof', 'mira-cafe-corner'),
  scene('tops-female', 'greenhouse', 'paloma-greenhouse', 'odile-soft-studio'),
  scene('outerwear-female', 'blueStreet', 'yuna-morning-walk', 'imani-neon-night'),
  scene('new-in-male', 'sea', 'tobin-sea-wall', 'kiran-private-view'),
  scene('sale-male', 'stairs', 'dario-last-train', 'tobin-sea-wall'),
  scene('tops-male', 'blueLiving', 'joris-terracotta-steps', 'tobin-sea-wall'),
  scene('outerwear-male', 'metro', 'dario-last-train', 'kiran-private-view'),
];

/** The one department that takes the shop's whole width. */
export const liveDepartment = scene(
  'live',
  'night',
  'imani-neon-night',
  'kiran-private-view',
  'paloma-lilac-spin',
);
