import type { Slice } from '../kit';
import { contacts } from './contacts';
import { followRequest } from './followRequest';
import {
  acceptFollowRequest,
  followersToFollow,
  followRequests,
  rejectFollowRequest,
} from './followRequests';
import { followUser, unfollowUser } from './followUser';
import { invite } from './invite';
import { inviteSearch } from './inviteSearch';
import { unfollowUserQueue } from './unfollowUserQueue';
import { user } from './user';
import { userFriends } from './userFriends';
import { userPosts } from './userPosts';

export const socialSlices: readonly Slice[] = [
  acceptFollowRequest,
  contacts,
  followersToFollow,
  followRequest,
  followRequests,
  followUser,
  invite,
  inviteSearch,
  rejectFollowRequest,
  unfollowUser,
  unfollowUserQueue,
  user,
  userFriends,
  userPosts,
];
