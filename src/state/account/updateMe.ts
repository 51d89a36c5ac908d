import { updateUser } from '@/api/endpoints/account';
import { authUserSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Changes the customer's profile. The latest change counts. */
export const updateMe = createFetchSlice('updateMe', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: updateUser,
      schema: { user: authUserSchema },
      switchMap: true,
    }),
});
