import type { SliceCore } from './types';

const made: SliceCore[] = [];
const watchers = new Set<(slice: SliceCore) => void>();

/** Every slice that the kit makes passes here, as its module runs. */
export const announce = <Made extends SliceCore>(slice: Made) => {
  made.push(slice);
  for (const tell of watchers) {
    tell(slice);
  }
  return slice;
};

/** Tells of the slices whose modules have run, and of each one that follows. */
export const watchMadeSlices = (tell: (slice: SliceCore) => void) => {
  for (const slice of made) {
    tell(slice);
  }
  watchers.add(tell);
};
