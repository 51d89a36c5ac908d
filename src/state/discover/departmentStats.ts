import { fetchDepartmentStats } from '@/api/endpoints/discover';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('departmentStats', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchDepartmentStats }),
  getGroupKey: ({ departmentId }) => departmentId,
});

/** Whether a show is on air in each department. */
export const departmentStats = {
  ...slice,
  selectors: {
    selectLoading: slice.selectors.selectItemLoading,
    selectHasShowOnline: (state: AppState, departmentId: string | undefined) =>
      !!slice.selectors.selectItem(state, departmentId)?.data?.hasShowOnline,
  },
};
