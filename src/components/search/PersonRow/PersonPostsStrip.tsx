import { PostTile } from '@/components/posts/PostTile/PostTile';
import { shopSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { userPosts } from '@/state/social/userPosts';
import { LazyHorizontalList } from '@/ui/LazyHorizontalList/LazyHorizontalList';

const { selectors } = user;

function PersonPostTile({ postId }: { postId: string }) {
  const { navigate } = useNavigation();
  const userId = useSelectorFor(post.selectors.selectUser, postId);
  const open = useEvent(() =>
    navigate('UserPostPreview', { postId, module: userPosts, userId, source: shopSource }),
  );
  return <PostTile postId={postId} horizontal showVoteResult={false} hideDiscover onPress={open} />;
}

const renderTile = ({ item }: { item: string }) => <PersonPostTile postId={item} />;

const useSlidePeopleTracking = (userId: string) => {
  const getState = useGetState();
  const trackTap = useTappedEvent();
  return useEvent(() => {
    const state = getState();
    trackTap(ACTION_NAMES.SLIDE_PEOPLE_ITEM, {
      posterId: userId,
      posterName: selectors.selectFullName(state, userId),
      posterGender: selectors.selectGender(state, userId),
      followerCount: selectors.selectFollowersCount(state, userId),
      isFollowing: BOOL_MAPPING[`${!!selectors.selectIsFollowing(state, userId)}`],
    });
  });
};

/** A person's newest looks, in a row. */
export function PersonPostsStrip({ userId }: { userId: string }) {
  return (
    <LazyHorizontalList
      data={useSelectorFor(selectors.selectPosts, userId)}
      itemSize={HORIZONTAL_POST_SLIDE_SIZE}
      renderItem={renderTile}
      onScrollBeginDrag={useSlidePeopleTracking(userId)}
    />
  );
}
