import type { SortValue } from '@/api/records/discover';

/** A brand's products until the customer sorts them: the most kept first, then the newest. */
export const DEFAULT_SORT_VALUE: SortValue = [{ keptByStyleSku: 'desc' }, { createdAt: 'desc' }];
