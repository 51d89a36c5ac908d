import { fetchUserFriends } from '@/api/endpoints/social';
import { userSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice, type FetchAction } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { type Follow, followUser, unfollowUser } from './followUser';
import { getFollowToShow } from './getFollowToShow';

/** Who follows a person, or whom they follow. */
export type FriendsType = 'followers' | 'following';

const getKey = (userId: string | null | undefined, type: FriendsType) => `${userId}_${type}`;

type List = { data: string[]; isLast?: boolean };
type State = { data?: Readonly<Record<string, List>> | null };

/** Edits the two lists that a follow, or its end, changes: each gets or loses the other person. */
const editLists = (
  { data }: State,
  action: FetchAction<Follow>,
  edit: (ids: readonly string[], id: string) => string[],
) => {
  const follow = getFollowToShow(action);
  if (!follow) {
    return undefined;
  }
  const { userId, myUserId } = follow;
  const change = (key: string, id: string) => ({
    [key]: { ...data?.[key], data: edit(data?.[key]?.data ?? [], id) },
  });
  return {
    data: {
      ...data,
      ...change(getKey(myUserId, 'following'), userId),
      ...change(getKey(userId, 'followers'), myUserId),
    },
  };
};

const slice = createFetchSlice('userFriends', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchUserFriends,
      schema: { data: [userSchema] },
      fetchMore: true,
      reads: 'me/follow',
    }),
  getGroupKey: ({ user, type }) => getKey(user, type),
  extendReducer: () => ({
    [followUser.types.FETCH]: (state, action: FetchAction<Follow>) =>
      editLists(state, action, (ids, id) => [id, ...ids]),
    [unfollowUser.types.FETCH]: (state, action: FetchAction<Follow>) =>
      editLists(state, action, (ids, id) => ids.filter(one => one !== id)),
  }),
});

const { selectItem, selectItemLoading, selectItemHasFailedToLoad } = slice.selectors;

type UserId = string | null | undefined;

/** People's followers, and those whom they follow. */
export const userFriends = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...createListSelectors((state: AppState, userId: UserId, type: FriendsType) =>
      selectItem(state, getKey(userId, type)),
    ),
    selectHasFailedToLoad: (state: AppState, userId: UserId, type: FriendsType) =>
      selectItemHasFailedToLoad(state, getKey(userId, type)),
    selectIsLoading: (state: AppState, userId: UserId, type: FriendsType) =>
      selectItemLoading(state, getKey(userId, type)),
  },
};
