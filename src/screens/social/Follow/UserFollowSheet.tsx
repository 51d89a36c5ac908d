import { useAuthenticatedAction } from '@/hooks/account/authenticated';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useTrackProfileShared } from '@/hooks/posts/trackShared';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { useUserFollow, useUserUnfollow } from '@/hooks/social/follow';
import { t } from '@/i18n/t';
import { ACTION_CHOICES, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { user } from '@/state/social/user';
import { FollowSheetFrame } from './FollowSheetFrame';
import { FollowSheetRow, FollowSwitchRow, ShareRow } from './FollowSheetRow';

const SHEET = TRACKING_CONTEXT.FOLLOW_PROFILE_SHEET;

const { selectors, creators } = user;

export function UserFollowSheet({ userId, context }: { userId: string; context?: string }) {
  const name = useSelectorFor(selectors.selectFullName, userId);
  const picture = useSelectorFor(selectors.selectImage, userId);
  const blurHash = useSelectorFor(selectors.selectBlurHash, userId);
  const shareLink = useSelectorFor(selectors.selectShareLink, userId);
  const fetch = useAction(creators.fetch);
  useMountEffect(() => {
    if (!(name && picture && blurHash && shareLink)) {
      fetch({ data: userId });
    }
  });

  const { isMe, isFollowing, requestId, disabled, follow } = useUserFollow({
    userId,
    context: SHEET,
  });
  const { unfollow } = useUserUnfollow({ userId });
  const isOn = isFollowing || !!requestId;
  const toggle = useAuthenticatedAction(isOn ? unfollow : follow, TRACKING_CONTEXT.FOLLOWING);

  const { navigate } = useNavigation();
  const viewMore = useDebounceCallback(() =>
    navigate('UserProfile', { userId, origin: context, context: SHEET }),
  );

  const shareWithDialog = useShareWithDialog();
  const trackShared = useTrackProfileShared(userId, context, ACTION_CHOICES.INTERACTION.LONG_PRESS);
  const share = () => {
    trackShared();
    void shareWithDialog({ message: shareLink ?? '', onSuccess: trackShared });
  };

  return (
    <FollowSheetFrame imageUrl={picture} title={name} blurHash={blurHash} isLoading={disabled}>
      {!isMe && (
        <FollowSwitchRow
          title={t('discover.followProfile')}
          isOn={isOn}
          disabled={disabled}
          onPress={toggle}
        />
      )}
      <FollowSheetRow
        title={t('discover.viewMoreLooks')}
        bottomRounding={false}
        onPress={viewMore}
      />
      <ShareRow title={t('discover.shareThisProfileWith')} disabled={!shareLink} onPress={share} />
    </FollowSheetFrame>
  );
}
