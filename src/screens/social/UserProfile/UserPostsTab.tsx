import { useEffect } from 'react';
import {
  NoPostsIcon,
  PrivateProfileIcon,
} from '@/components/social/ProfileDrawings/ProfileDrawings';
import { PostsPlaceholder } from '@/components/social/ProfileGrid/PostsPlaceholder';
import {
  useOpenPostOfRoute,
  useProfilePostsGrid,
} from '@/components/social/ProfileGrid/useProfilePostsGrid';
import { MY_CLOSET } from '@/components/social/ProfileHead/categories';
import { useNavigation } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { userProfileCloset } from '@/state/closet/userProfileCloset';
import type { AppState } from '@/state/kit';
import { user } from '@/state/social/user';
import { userPosts } from '@/state/social/userPosts';
import { EmptyState } from '@/ui/EmptyState/EmptyState';
import { ProfileContentList } from './ProfileContentList';
import { useOfProfile, useProfileId, useShouldShowSegments } from './profileUser';

const posts = userPosts.selectors;

/** The posts can be answered before the profile: until it is here, nobody is called private. */
const selectIsPrivacyUnknown = (state: AppState, userId: string | null | undefined) =>
  user.selectors.selectIsPublic(state, userId) === undefined &&
  (user.selectors.selectPositiveItemLoading(state, userId) ||
    !!user.selectors.selectItemError(state, userId));

function UserPostsEmpty() {
  const isOpen = useOfProfile(user.selectors.selectIsOpen);
  const username = useOfProfile(user.selectors.selectFullName) ?? '';
  const isUnknown = useOfProfile(
    (state, userId) =>
      !posts.selectIsFetched(state, userId) ||
      !!posts.selectItemLoading(state, userId) ||
      !!posts.selectItemError(state, userId) ||
      selectIsPrivacyUnknown(state, userId),
  );
  if (isUnknown) {
    return <PostsPlaceholder />;
  }
  return isOpen ? (
    <EmptyState Icon={NoPostsIcon} text={t('profile.noUserPosts', { username })} />
  ) : (
    <EmptyState Icon={PrivateProfileIcon} text={t('profile.isPrivate')} />
  );
}

/** Somebody without posts shows their closet instead, until the customer has seen that. */
const useClosetInsteadOfNoPosts = () => {
  const { setParams } = useNavigation();
  const isFetched = useOfProfile(posts.selectIsFetched);
  const hasPosts = useOfProfile(posts.selectHasItems);
  const isClosetUnseen = useOfProfile(userProfileCloset.selectors.selectIsUnfetched);
  const isClosetOffered = useShouldShowSegments();
  const check = useEvent(() => {
    if (isClosetOffered && isClosetUnseen && !hasPosts) {
      setParams({ category: MY_CLOSET });
    }
  });
  useEffect(() => {
    if (isFetched) {
      check();
    }
  }, [isFetched]);
};

export function UserPostsTab() {
  const { onPostItemPress, ...grid } = useProfilePostsGrid(useProfileId());
  useClosetInsteadOfNoPosts();
  useOpenPostOfRoute(onPostItemPress);
  return <ProfileContentList {...grid} ListEmpty={UserPostsEmpty} />;
}
