import { fetchUser } from '@/api/endpoints/people';
import { createUserSelectors } from '../account/userSelectors';
import { userSchema } from '../entities/schemas';
import { createFetchEpics, createTableSlice } from '../kit';

const table = createTableSlice('user', {
  schema: userSchema,
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchUser, schema: userSchema, entity: true }),
});

/** Every person that the app has received, by id. */
export const user = {
  ...table,
  selectors: { ...table.selectors, ...createUserSelectors(table.selectors.selectItem) },
};
