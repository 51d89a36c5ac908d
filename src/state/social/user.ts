import { fetchUser } from '@/api/endpoints/social';
import type { AuthUserRecord } from '@/api/records/account';
import type { ProfileUpdate } from '../account/profileUpdate';
import { createUserSelectors } from '../account/userSelectors';
import type { User } from '../entities/records';
import { userSchema } from '../entities/schemas';
import {
  actionType,
  createFetchEpics,
  createTableSlice,
  type FetchAction,
  type ResultAction,
  type UpdateAction,
} from '../kit';
import { mergeMapsOfRecords } from '../kit/immutable';
import type { Follow } from './followUser';
import { getFollowToShow } from './getFollowToShow';

type State = { data?: Readonly<Record<string, User>> | null };

const follow = ({ isPublic, followers }: User, myUserId: string): User =>
  isPublic
    ? {
        followers: typeof followers === 'number' ? followers + 1 : [myUserId, ...(followers ?? [])],
        isFollowing: true,
      }
    : { requestId: true };

/** Somebody private is followed until the server says otherwise: only a request is taken back. */
const unfollow = ({ isPublic, followers }: User, myUserId: string): User =>
  isPublic
    ? {
        followers:
          typeof followers === 'number'
            ? Math.max(0, followers - 1)
            : (followers ?? []).filter(id => id !== myUserId),
        isFollowing: false,
        requestId: null,
      }
    : { requestId: null };

const write = ({ data }: State, id: string, changes: User) => ({
  data: mergeMapsOfRecords(data, { [id]: changes }),
});

const show = (change: typeof follow) => (state: State, action: FetchAction<Follow>) => {
  const { userId, myUserId } = getFollowToShow(action) ?? {};
  return userId && myUserId
    ? write(state, userId, change(state.data?.[userId] ?? {}, myUserId))
    : undefined;
};

const table = createTableSlice('user', {
  schema: userSchema,
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchUser, schema: userSchema, entity: true }),
  extendReducer: () => ({
    [actionType('followUser', 'fetch')]: show(follow),
    [actionType('unfollowUser', 'fetch')]: show(unfollow),
    // A name that is sent whole takes the surname in. Only the answer says so.
    [actionType('auth', 'updateData')]: (state, { payload }: UpdateAction<AuthUserRecord>) => {
      const { _id = '', surname } = payload.user ?? {};
      return state.data?.[_id] && surname !== undefined
        ? write(state, _id, { surname })
        : undefined;
    },
    // The customer stands in this table too, as others see them.
    [actionType('updateMe', 'setData')]: (
      state,
      { request, meta }: ResultAction<unknown, ProfileUpdate>,
    ) => {
      const { _prevResidencies, _prevDefaultPaymentMethodCode, ...sent } = request.payload;
      return typeof meta.myUserId === 'string'
        ? write(state, meta.myUserId, sent as User)
        : undefined;
    },
  }),
});

/** Every person that the app has received, by id. */
export const user = {
  ...table,
  selectors: { ...table.selectors, ...createUserSelectors(table.selectors.selectItem) },
};
