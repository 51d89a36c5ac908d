import type { Slice } from '../kit';
import {
  broadcastStarted,
  liveCreate,
  liveDelete,
  liveFinish,
  liveProducts,
  livePublish,
  liveReviewProduct,
  liveSchedule,
  liveUpdate,
  willBroadcast,
} from './hostRequests';
import { friendsSelectedToLive, liveFriendsSearch, liveInviteFriends } from './invitations';
import { live } from './live';
import { liveByGroupSearch } from './liveByGroupSearch';
import { liveCommentAdd, liveComments, liveCommentsList } from './liveComments';
import { liveFeedButton } from './liveFeedButton';
import { liveGroup } from './liveGroup';
import { liveNotifyShared } from './liveNotifyShared';
import { liveReaction, liveReactionAdd, liveReactions, liveReactionsList } from './liveReactions';
import { liveGroupSearch, liveSearch } from './liveSearches';
import { liveViewActivities, liveViewStatistics } from './liveViewActivities';
import { notifyMeLive } from './notifyMeLive';
import { streamRecorder } from './streamRecorder';
import { streamWizard } from './streamWizard';

export const liveSlices: readonly Slice[] = [
  broadcastStarted,
  friendsSelectedToLive,
  live,
  liveByGroupSearch,
  liveCommentAdd,
  liveComments,
  liveCommentsList,
  liveCreate,
  liveDelete,
  liveFeedButton,
  liveFinish,
  liveFriendsSearch,
  liveGroup,
  liveGroupSearch,
  liveInviteFriends,
  liveNotifyShared,
  liveProducts,
  livePublish,
  liveReaction,
  liveReactionAdd,
  liveReactions,
  liveReactionsList,
  liveReviewProduct,
  liveSchedule,
  liveSearch,
  liveUpdate,
  liveViewActivities,
  liveViewStatistics,
  notifyMeLive,
  streamRecorder,
  streamWizard,
  willBroadcast,
];
