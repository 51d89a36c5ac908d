import type { ClothingSize } from '@/api/records/account';
import type { JeansUnit } from '@/hooks/onboarding/sizeMap';
import { JEAN_US_UNIT } from '@/state/account/measurements';
import { BOTTOM_SIZE, JEAN_SIZE, SHOE_SIZE, TOP_SIZE } from '@/state/account/profileFields';

/** The sizes that are chosen for one kind of clothing. */
export type Sizes = readonly string[];

export type SizesValues = {
  [TOP_SIZE]: Sizes;
  [BOTTOM_SIZE]: Sizes;
  [JEAN_SIZE]: Sizes;
  [SHOE_SIZE]: Sizes;
  sizing: JeansUnit | null | undefined;
};

/** A form of sizes needs no rules: all that its pickers hand back is valid. */
export const initialValues: SizesValues = {
  [TOP_SIZE]: [],
  [BOTTOM_SIZE]: [],
  [JEAN_SIZE]: [],
  [SHOE_SIZE]: [],
  sizing: JEAN_US_UNIT,
};

/** Older records hold a single size where a list is meant. */
export const toSizes = (stored: ClothingSize['value'] | Sizes | null | undefined): Sizes =>
  [stored || []].flat();
