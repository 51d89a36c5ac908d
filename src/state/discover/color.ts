import { fetchColors } from '@/api/endpoints/discover';
import { colorSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice, createTableSlice } from '../kit';

const table = createTableSlice('color', { schema: colorSchema });

/** Every colour that products are filtered by, by name. */
export const color = {
  ...table,
  selectors: {
    ...table.selectors,
    selectName: (state: AppState, name: string) => table.selectors.selectItem(state, name)?.name,
    selectHexColor: (state: AppState, name: string) =>
      table.selectors.selectItem(state, name)?.hexColor,
  },
};

/** Fills the table of colours. */
export const colors = createFetchSlice('colors', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchColors, schema: [colorSchema] }),
});
