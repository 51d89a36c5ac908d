/** The two lists of a box's summary. */
export const SUMMARY_LIST_TYPES = { KEEPING: 'KEEPING', RETURNING: 'RETURNING' } as const;

export type SummaryListType = keyof typeof SUMMARY_LIST_TYPES;

type Figures = { listType?: string; quantity: number; keptQuantity: number };

/** How many units of an item stand on one of the lists. */
export const quantityForListType = ({ listType, quantity, keptQuantity }: Figures) =>
  listType === SUMMARY_LIST_TYPES.RETURNING ? quantity - keptQuantity : keptQuantity;
