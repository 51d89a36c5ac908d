import { StyleSheet } from 'react-native';
import {
  ALTERNATIVE_STATUS_ACCEPTED,
  FollowRequestRow,
} from '@/components/social/FollowRequestRow/FollowRequestRow';
import { UserFollowButton } from '@/components/social/UserFollowButton/UserFollowButton';
import { getHitSlop } from '@/config/constants';
import { ACTIVITY_TYPES } from '@/config/notificationActivities';
import { useNavigation } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import type { Activity } from '@/state/messages/activity';
import { Button } from '@/ui/Button/Button';
import { ActivityPosts } from './ActivityPosts';
import { RowButton } from './rowParts';
import { useOpenShow } from './targets';

const WIDE_SLOP = getHitSlop(15);

const WatchButton = ({ liveId }: { liveId: string }) => (
  <RowButton onPress={useOpenShow(liveId)}>{t('notificationCenter.watch')}</RowButton>
);

function GoToChatButton() {
  const { navigate } = useNavigation();
  const open = useDebounceCallback(() => navigate('Chat'));
  return <Button onPress={open}>{t('notificationCenter.goToChat')}</Button>;
}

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
      return (
        <RowButton hitSlop={WIDE_SLOP} onPress={onRowPress}>
          {t('notificationCenter.view')}
        </RowButton>
      );
    case ACTIVITY_TYPES.IS_STREAMING:
    case ACTIVITY_TYPES.INVITED_TO_STREAM:
      return data.fittingRoom ? <WatchButton liveId={data.fittingRoom} /> : null;
    default:
      return data.user ? (
        <UserFollowButton userId={data.user} size="smedium" style={styles.follow} />
      ) : null;
  }
}

const styles = StyleSheet.create({ follow: { width: 88, borderWidth: 0 } });
