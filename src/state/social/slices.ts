import type { Slice } from '../kit';
import { followRequest } from './followRequest';
import {
  acceptFollowRequest,
  followersToFollow,
  followRequests,
  rejectFollowRequest,
} from './followRequests';
import { invite } from './invite';
import { unfollowUserQueue } from './unfollowUserQueue';
import { user } from './user';
import { userFriends } from './userFriends';
import { userPosts } from './userPosts';

export const socialSlices: readonly Slice[] = [
  acceptFollowRequest,
  followersToFollow,
  followRequest,
  followRequests,
  invite,
  rejectFollowRequest,
  unfollowUserQueue,
  user,
  userFriends,
  userPosts,
];
