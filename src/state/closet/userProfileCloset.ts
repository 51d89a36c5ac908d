import { fetchUserProfileCloset } from '@/api/endpoints/closet';
import { closetItemSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

/** A closet of this many sizes or fewer shows no loader below them. */
const SHORT_LIST = 4;

const slice = createFetchSlice('userProfileCloset', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchUserProfileCloset,
      schema: { data: [closetItemSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ userId }) => userId,
  getHasMore: ({ isLast }) => !isLast,
});

const { selectItem, selectItemLoading } = slice.selectors;
const lists = createListSelectors(selectItem);

/** The sizes that each person's profile shows as their closet, in pages. */
export const userProfileCloset = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...lists,
    selectIsMoreLoading: (state: AppState, userId: string | null | undefined) =>
      lists.selectItemsLength(state, userId) > SHORT_LIST &&
      selectItemLoading(state, userId) === true,
  },
};
