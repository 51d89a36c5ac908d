import { api, path } from '../client';
import { inData, page } from '../records/common';
import { post, user } from '../records/content';
import {
  type FollowStatus,
  followRequestRecord,
  type PhoneContact,
  phoneBook,
  type UserId,
  userAnswer,
} from '../records/social';

/** `last` is the last id of the page before. */
type PageQuery = { limit?: number; last?: string };

export const fetchUser = (id: UserId) =>
  api.expecting(user).get(path`/api/customer/user-profile/profile/${id}/v1`);

/** By the hash of a shared profile or of a follow link. */
export const fetchUserByHash = (hash: string) =>
  api.expecting(user).get(path`/api/customer/user-profile/profile/by-hash/${hash}/v1`);

export const fetchUserByUsername = ({ userName }: { userName: string }) =>
  api.expecting(inData(user)).get(path`/api/user/username/${userName}`);

export const fetchUserFriends = (
  query: PageQuery & { user: UserId; type: 'followers' | 'following' },
) => api.expecting(page(user)).get('/api/v2/user/friends', query);

/** Looks and live shows together. */
export const fetchUserPosts = (query: PageQuery & { userId: UserId }) =>
  api.expecting(page(post)).get('/api/user-content/mixed/v2', query);

export const fetchFollowersToFollow = (query: PageQuery & { query?: string | null }) =>
  api.expecting(page(user)).get('/api/v1/follow/availableToAdd', query);

export const fetchFollowRequests = (
  query: PageQuery & { status: FollowStatus; query?: string | null },
) => api.expecting(page(followRequestRecord)).get('/api/v1/follow', query);

export const uploadPhonebook = (data: PhoneContact[]) =>
  api.expecting(inData(phoneBook)).post('/api/v1/follow/basedOnPhoneBook', { data });

/** Someone with a private profile gets a request instead of a follower. */
export const followRequest = ({ userId }: { userId: UserId }) =>
  api.expecting(userAnswer).post(path`/api/v1/follow/${userId}`);

/** Ends a follow, or takes a request back. */
export const unfollowRequest = ({ userId }: { userId: UserId }) =>
  api.expecting(userAnswer).delete(path`/api/v1/follow/${userId}`);

export const acceptFollowRequest = ({ requestId }: { requestId: string }) =>
  api.put(path`/api/v1/follow/${requestId}/update`, { status: 'accept' });

export const rejectFollowRequest = ({ requestId }: { requestId: string }) =>
  api.put(path`/api/v1/follow/${requestId}/update`, { status: 'reject' });
