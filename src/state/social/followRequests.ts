import {
  acceptFollowRequest as accept,
  fetchFollowersToFollow,
  fetchFollowRequests,
  rejectFollowRequest as reject,
} from '@/api/endpoints/people';
import { followRequestSchema, userSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

/** Answer one request to follow the customer. */
export const acceptFollowRequest = createFetchSlice('acceptFollowRequest', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: accept, retryStrategy: noRetryStrategy }),
});
export const rejectFollowRequest = createFetchSlice('rejectFollowRequest', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: reject, retryStrategy: noRetryStrategy }),
});

// Each search text asks for a first page, which drops what is on its way for the text before.

const requests = createFetchSlice('followRequests', {
  resetListOnFetch: true,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchFollowRequests,
      schema: { data: [followRequestSchema] },
      fetchMore: true,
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
      droppedBy: [types.FETCH],
    }),
});

/** Followers whom the customer does not follow back. */
export const followersToFollow = {
  ...followers,
  selectors: { ...followers.selectors, ...createListSelectors(followers.selectors.selectData) },
};
