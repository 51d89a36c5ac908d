import { ACTIVITY_TYPES } from '@/config/notificationActivities';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { tFromData } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { live } from '@/state/live/live';
import type { Activity } from '@/state/messages/activity';
import { notificationCenterMarkAsRead } from '@/state/messages/notificationMarks';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { ButtonLoader } from '@/ui/Button/ButtonLoader';
import { useNavigateToComments } from '../useNavigateToComments';
import { getElapsed } from './ActivityTexts';
import { UserActivityControl } from './UserActivityControl';
import { UserActivityView } from './UserActivityView';
import { usePerson } from './usePerson';

const { CHAT, GAVE_VOTE, NEW_COMMENT, REPLY_COMMENT, TAGGED_COMMENT } = ACTIVITY_TYPES;
const COMMENT_TYPES: readonly string[] = [NEW_COMMENT, TAGGED_COMMENT, REPLY_COMMENT];

/** " and 3 users", for the kinds that gather several people in one entry. */
const getMoreInfo = ({ type, data }: Activity) => {
  const { voted = 0, votedSample = [], commentAuthorsCount = 0 } = data;
  const count = Math.max(0, type === GAVE_VOTE ? voted - votedSample.length : commentAuthorsCount);
  return tFromData('notificationCenter.more', type, { count, defaultValue: '' });
};

const useDescription = ({ type, data }: Activity) =>
  useAppSelector(state =>
    tFromData('notificationCenter.descriptions', type, {
      count: data.posts?.length ?? 0,
      streamName: live.selectors.selectTitle(state, data.fittingRoom) ?? '',
      streamerName: live.selectors.selectOwnerName(state, data.fittingRoom) ?? '',
      defaultValue: '',
    }),
  );

/** Somebody followed, voted, commented or went live. */
export function UserActivity(activity: Activity) {
  const { id, type, read, refreshedAt, data } = activity;
  const { navigate } = useNavigation();
  const markRead = useAction(notificationCenterMarkAsRead.creators.fetch);
  const [openComment, isLoading] = useNavigateToComments();

  const isGaveVoteType = type === GAVE_VOTE;
  const [firstVoterId, secondVoterId] = data.votedSample ?? [];
  const mainId = isGaveVoteType ? firstVoterId : data.user;
  const main = usePerson(mainId);
  const second = usePerson(secondVoterId);
  const [postId] = data.posts ?? [];
  const ownerId = useSelectorFor(post.selectors.selectUser, postId) ?? undefined;

  const pressUser = useDebounceCallback((userId: string | undefined) => {
    if (!read) {
      markRead({ data: { id } });
    }
    if (userId) {
      const { ITEM, NOTIFICATION_CENTER } = TRACKING_CONTEXT;
      navigate('UserProfile', { userId, context: ITEM, origin: NOTIFICATION_CENTER });
    }
  });
  const pressRow = useDebounceCallback(() =>
    COMMENT_TYPES.includes(type)
      ? openComment({ postId, commentId: data.commentId, userId: ownerId })
      : pressUser(data.user),
  );

  return (
    <UserActivityView
      read={read}
      onContainerPress={pressRow}
      avatarImage={main.url}
      avatarBlurHash={main.blurHash}
      userPressDisabled={type === CHAT || !(data.user || firstVoterId)}
      userName={main.name}
      onMainUserPress={() => pressUser(mainId)}
      secondName={isGaveVoteType ? second.name : ''}
      onSecondUserPress={() => pressUser(secondVoterId)}
      moreInfo={getMoreInfo(activity)}
      description={useDescription(activity)}
      elapsed={getElapsed(refreshedAt)}
      RightComponent={
        isLoading ? (
          <ButtonLoader color={COLORS.secondary} />
        ) : (
          <UserActivityControl type={type} data={data} onRowPress={pressRow} />
        )
      }
    />
  );
}
