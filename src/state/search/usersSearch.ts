import { _userType } from '../discover/constants';
import { createSearchSlice } from '../discover/createSearchSlice';
import { userSchema } from '../entities/schemas';

/** The people in the Shop's rows. It has no request: the answers with those rows fill it. */
export const usersSearch = createSearchSlice('discover/usersSearch', {
  type: _userType,
  schema: userSchema,
});
