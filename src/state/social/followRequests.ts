import {
  acceptFollowRequest as accept,
  fetchFollowersToFollow,
  fetchFollowRequests,
  rejectFollowRequest as reject,
} from '@/api/endpoints/social';
import type { FollowStatus } from '@/api/records/social';
import { getIsResponseOk } from '@/api/responses';
import { followStatuses } from '@/config/followStatuses';
import { followRequestSchema, userSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice, type RecordKey, type Subject } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

type Answer = { requestId: string };

/** Before a new try, the list of requests with this answer tells whether the first one arrived. */
const answering = (status: FollowStatus) => ({
  changes: ({ requestId }: Answer): Subject => `followRequests/${requestId}`,
  records: ({ requestId }: Answer): RecordKey[] => [`followRequest/${requestId}`],
  findOutcome: async ({ requestId }: Answer) => {
    const response = await fetchFollowRequests({ status });
    return !getIsResponseOk(response) || response.data.data.some(({ _id }) => _id === requestId)
      ? response
      : undefined;
  },
});

/** Answer one request to follow the customer. */
export const acceptFollowRequest = createFetchSlice('acceptFollowRequest', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: accept, ...answering(followStatuses.accept) }),
});
export const rejectFollowRequest = createFetchSlice('rejectFollowRequest', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: reject, ...answering(followStatuses.reject) }),
});

// Each search text fetches a first page, which drops the answers to the text before.

const requests = createFetchSlice('followRequests', {
  resetListOnFetch: true,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchFollowRequests,
      schema: { data: [followRequestSchema] },
      fetchMore: true,
      reads: 'followRequests',
      droppedBy: [types.FETCH],
    }),
});

/** The requests that the customer has yet to answer. */
export const followRequests = {
  ...requests,
  selectors: { ...requests.selectors, ...createListSelectors(requests.selectors.selectData) },
};

const followers = createFetchSlice('followersToFollow', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchFollowersToFollow,
      schema: { data: [userSchema] },
      fetchMore: true,
      reads: 'me/follow',
      droppedBy: [types.FETCH],
    }),
});

/** Followers whom the customer does not follow back. */
export const followersToFollow = {
  ...followers,
  selectors: { ...followers.selectors, ...createListSelectors(followers.selectors.selectData) },
};
