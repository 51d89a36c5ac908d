import { api, path } from '../client';
import type { Done, Page } from '../records/common';
import type { PostRecord } from '../records/post';
import type {
  FollowAnswer,
  FollowRequestRecord,
  FollowStatus,
  PhoneBookAnswer,
  PhoneContact,
  UserId,
  UserRecord,
} from '../records/user';

/** `last` is the last id of the page before. */
type PageQuery = { limit?: number; last?: string };

export const fetchUser = (id: UserId) =>
  api.get<UserRecord>(path`/api/customer/user-profile/profile/${id}/v1`);

/** By the hash of a shared profile or of a follow link. */
export const fetchUserByHash = (hash: string) =>
  api.get<UserRecord>(path`/api/customer/user-profile/profile/by-hash/${hash}/v1`);

export const fetchUserByUsername = ({ userName }: { userName: string }) =>
  api.get<{ data: UserRecord }>(path`/api/user/username/${userName}`);

export const fetchUserFriends = (
  query: PageQuery & { user: UserId; type: 'followers' | 'following' },
) => api.get<Page<UserRecord>>('/api/v2/user/friends', query);

/** Looks and live shows together. */
export const fetchUserPosts = (query: PageQuery & { userId: UserId }) =>
  api.get<Page<PostRecord>>('/api/user-content/mixed/v2', query);

export const fetchFollowersToFollow = (query: PageQuery & { query?: string | null }) =>
  api.get<Page<UserRecord>>('/api/v1/follow/availableToAdd', query);

export const fetchFollowRequests = (
  query: PageQuery & { status: FollowStatus; query?: string | null },
) => api.get<Page<FollowRequestRecord>>('/api/v1/follow', query);

export const uploadPhonebook = (data: PhoneContact[]) =>
  api.post<PhoneBookAnswer>('/api/v1/follow/basedOnPhoneBook', { data });

/** Someone with a private profile gets a request instead of a follower. */
export const followRequest = ({ userId }: { userId: UserId }) =>
  api.post<FollowAnswer>(path`/api/v1/follow/${userId}`);

/** Ends a follow, or takes a request back. */
export const unfollowRequest = ({ userId }: { userId: UserId }) =>
  api.delete<FollowAnswer>(path`/api/v1/follow/${userId}`);

export const acceptFollowRequest = ({ requestId }: { requestId: string }) =>
  api.put<Done>(path`/api/v1/follow/${requestId}/update`, { status: 'accept' });

export const rejectFollowRequest = ({ requestId }: { requestId: string }) =>
  api.put<Done>(path`/api/v1/follow/${requestId}/update`, { status: 'reject' });
