import { _userType } from '../discover/constants';
import { createSearchSlice } from '../discover/createSearchSlice';
import { userSchema } from '../entities/schemas';

/** The people in the shop's rows. It asks for nothing itself. */
export const usersSearch = createSearchSlice('discover/usersSearch', {
  type: _userType,
  schema: userSchema,
});
