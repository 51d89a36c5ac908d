import {
  ALTERNATIVE_STATUS_ACCEPTED,
  FollowRequestRow,
} from '@/components/social/FollowRequestRow/FollowRequestRow';
import { ACTIVITY_TYPES } from '@/config/notificationActivities';
import type { Activity } from '@/state/messages/activity';
import { ActivityPosts } from './ActivityPosts';
import { ActivityFollowButton, GoToChatButton, ViewCommentButton, WatchButton } from './buttons';

type Props = Pick<Activity, 'type' | 'data'> & { onRowPress: () => void };

/** What stands at the right end of somebody's doing. */
export function UserActivityControl({ type, data, onRowPress }: Props) {
  switch (type) {
    case ACTIVITY_TYPES.CHAT:
      return <GoToChatButton />;
    case ACTIVITY_TYPES.UPLOAD_LOOKS:
    case ACTIVITY_TYPES.NEW_COMMENT:
    case ACTIVITY_TYPES.GAVE_VOTE:
      return (
        <ActivityPosts
          postIds={data.posts ?? []}
          userId={data.user}
          commentId={data.commentId}
          shouldNavigateToMyProfile={type === ACTIVITY_TYPES.GAVE_VOTE}
          shouldNavigateToMyProfileComments={type === ACTIVITY_TYPES.NEW_COMMENT}
        />
      );
    case ACTIVITY_TYPES.WANT_FOLLOW:
      return data.requestId ? (
        <FollowRequestRow
          requestId={data.requestId}
          onlyAcceptButton
          accepted={data.followRequestStatus === ALTERNATIVE_STATUS_ACCEPTED}
        />
      ) : null;
    case ACTIVITY_TYPES.TAGGED_COMMENT:
    case ACTIVITY_TYPES.REPLY_COMMENT:
      return <ViewCommentButton onPress={onRowPress} />;
    case ACTIVITY_TYPES.IS_STREAMING:
    case ACTIVITY_TYPES.INVITED_TO_STREAM:
      return data.fittingRoom ? <WatchButton liveId={data.fittingRoom} /> : null;
    default:
      return data.user ? <ActivityFollowButton userId={data.user} /> : null;
  }
}
