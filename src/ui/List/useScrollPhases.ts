import type { ScrollPhases } from './types';

/** The scroll handlers for the list's scroll view. A phone reports each phase by itself. */
export const useScrollPhases = (handlers: ScrollPhases): ScrollPhases => handlers;
