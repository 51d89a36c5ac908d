import { getHitSlop } from '@/config/constants';
import { useAuthenticatedAction } from '@/hooks/account/authenticated';
import { useSelectorFor } from '@/hooks/core/store';
import { useUserFollow, useUserUnfollow } from '@/hooks/social/follow';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { user } from '@/state/social/user';
import { FollowButton, type FollowButtonProps } from '../FollowButton/FollowButton';
import { type FollowState, getFollowStateName, getTitle } from '../FollowButton/followStates';

const HIT_SLOP = getHitSlop(8);

export type UserFollowButtonProps = Pick<
  FollowButtonProps,
  'link' | 'size' | 'style' | 'contentContainerStyle' | 'fontSize'
> & {
  userId: string;
  /** Where the button stands, for analytics. */
  context?: string;
  customTitles?: Partial<Record<FollowState, string>>;
};

/** Follows a person with one tap, and asks before it ends a follow or takes a request back. */
export function UserFollowButton({
  userId,
  context,
  customTitles,
  ...look
}: UserFollowButtonProps) {
  const { isMe, requestId, isFollowing, disabled, follow } = useUserFollow({ userId, context });
  const { unfollow } = useUserUnfollow({ userId });
  const name = useSelectorFor(user.selectors.selectFullName, userId) ?? '';

  const onFollow = useAuthenticatedAction(follow, TRACKING_CONTEXT.FOLLOWING);
  const onUnfollow = useAuthenticatedAction(
    () =>
      showAlert(t('followButton.unfollowConfirmation', { name }), '', [
        { text: t('alertConfirmation.cancel'), style: 'cancel' },
        { text: t('alertConfirmation.ok'), onPress: unfollow },
      ]),
    TRACKING_CONTEXT.UNFOLLOWING,
  );
  if (isMe) {
    return null;
  }

  const isPending = !!requestId;
  return (
    <FollowButton
      {...look}
      followState={getFollowStateName({ isFollowing, isPending })}
      title={getTitle(isPending, isFollowing, customTitles)}
      outline={isFollowing}
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={isFollowing || isPending ? onUnfollow : onFollow}
    />
  );
}
