import type { SortValue } from '@/api/records/discover';

/** The height of a brand page's cover, below the top inset. */
export const COVER_HEIGHT = 240;

/** A brand's products until the customer sorts them: the most kept first, then the newest. */
export const DEFAULT_SORT_VALUE: SortValue = [{ keptByStyleSku: 'desc' }, { createdAt: 'desc' }];
