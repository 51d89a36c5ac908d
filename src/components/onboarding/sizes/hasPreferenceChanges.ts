import type { Sizes } from './sizesForm';

const REQUIRED_SELECTION_COUNT = 1;
const MAX_SELECTION_COUNT = 1;

/** The picker holds a choice that can be saved, and another one than it opened with. */
export const hasPreferenceChanges = (selection: Sizes, initial: Sizes) =>
  selection.length >= REQUIRED_SELECTION_COUNT &&
  selection.length <= MAX_SELECTION_COUNT &&
  (selection.some(size => !initial.includes(size)) ||
    initial.some(size => !selection.includes(size)));
