import type { DiscoverQuery, ShopTabItem } from '@/api/records/discover';
import { blurHashOf } from '../../builders/blurHash';
import { addressOf } from '../../builders/clip';
import * as drawn from '../../media/manifest';
import type { World } from '../../world/world';
import { findSizes } from '../search/find';

type Department = {
  id: string;
  label: string;
  /** What its products have in common. */
  special: string;
  /** The product that stands for it where it has no picture of its own, for women and for men. */
  shows?: readonly [string, string];
};

export const LIVE_DEPARTMENT = 'live';

const DEPARTMENTS: readonly Department[] = [
  { id: 'new-in', label: 'New In', special: 'new' },
  { id: 'dresses', label: 'Dresses', special: 'Dresses' },
  { id: 'tops', label: 'Tops', special: 'Tops' },
  {
    id: 'shoes',
    label: 'Shoes',
    special: 'Shoes',
    shows: ['solstice-sandals', 'court-low-sneakers'],
  },
  { id: 'bags', label: 'Bags', special: 'Bags', shows: ['crescent-bag', 'market-tote'] },
  { id: 'outerwear', label: 'Outerwear', special: 'Outerwear' },
  {
    id: 'bottoms',
    label: 'Bottoms',
    special: 'Bottoms',
    shows: ['willow-pleated-skirt', 'canal-straight-jeans'],
  },
  {
    id: 'beauty',
    label: 'Beauty',
    special: 'Beauty',
    shows: ['velvet-hour-lipstick', 'late-sun-perfume'],
  },
  { id: 'sale', label: 'Sale', special: 'sale' },
];

const pictureOf = (id: string | undefined) => {
  const found = [...drawn.departments, ...drawn.products].find(entry => entry.id === id);
  return found && { image: addressOf(found.picture), blurHash: blurHashOf(found.colour) };
};

/**
 * The tabs that show rows, less those with nothing for this gender. None has a category's name as
 * its value: a filter sheet would send its results there, where the other choices count for nothing.
 */
export const listDepartmentTabs = (world: World, { gender }: DiscoverQuery): ShopTabItem[] => {
  const isForMen = gender?.[0] === 'male';
  const live: ShopTabItem = {
    value: 'Live Department',
    label: 'Live',
    type: 'department',
    componentType: 'departmentLive',
    meta: {
      departmentId: LIVE_DEPARTMENT,
      order: 0,
      displayLabel: 'Live Shows',
      ...pictureOf(LIVE_DEPARTMENT),
    },
  };
  const stocked = DEPARTMENTS.filter(
    ({ special }) => findSizes(world, { gender, specials: [special] }).length > 0,
  );
  return [
    live,
    ...stocked.map(
      ({ id, label, special, shows }, index): ShopTabItem => ({
        value: `${label} Department`,
        label,
        type: 'department',
        componentType: 'department',
        filters: { specials: [special] },
        meta: {
          departmentId: id,
          order: index + 1,
          ...pictureOf(shows?.[isForMen ? 1 : 0] ?? `${id}-${isForMen ? 'male' : 'female'}`),
        },
      }),
    ),
  ];
};
