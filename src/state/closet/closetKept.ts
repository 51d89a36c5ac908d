import { fetchKept } from '@/api/endpoints/closet';
import { closetItemOrderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

const slice = createFetchSlice('closetKept', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchKept,
      schema: { data: [closetItemOrderSchema] },
      fetchMore: true,
    }),
  getHasMore: ({ isLast }) => !isLast,
});

const { selectData, selectLoadingMore } = slice.selectors;
const list = createListSelectors(selectData);

/** What the customer kept of their boxes, in pages: ids of the `closetItem` table. */
export const closetKept = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...list,
    selectPagination: (state: AppState) => selectData(state)?.pagination,
    selectIsMoreLoading: (state: AppState) =>
      list.selectHasItems(state) && selectLoadingMore(state) === true,
  },
};
