/*
 * Lists who voted on a post, one type of vote at a time. usePostVotes holds the chosen type, reads
 * the matching list from the store and loads its pages, while the screen adds the two totals from
 * the post itself for the tabs.
 */
import { useState } from 'react';
import { type VotesList, VotesListView } from '@/components/posts/VotesListView/VotesListView';
import { addVotesCount, type VotesType } from '@/components/posts/VotesListView/votesTypes';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { votes } from '@/state/feed/postVotes';
import { post } from '@/state/posts/post';

const { selectors, creators } = votes;

const usePostVotes = (postId: string): VotesList => {
  const [type, setVotesType] = useState<VotesType>('recommended');
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  // Lists are kept by post and type together, so a change of type makes all these selectors read
  // another list.
  const ids = useAppSelector(state => selectors.selectItems(state, postId, type));
  const isRunning = useAppSelector(state => selectors.selectIsLoading(state, postId, type));
  const isLastPage = useAppSelector(state => selectors.selectIsLastPage(state, postId, type));
  const isUnfetched = useAppSelector(state => selectors.selectIsUnfetched(state, postId, type));

  const hasFailed = useAppSelector(state => selectors.selectHasFailedToLoad(state, postId, type));
  useLoad(() => fetch({ data: { postId, query: { type } } }), [postId, type], hasFailed);
  const onEndReached = () => {
    const last = ids.at(-1);
    // An empty list has no last id to go on from, and a page under way must not be asked for
    // twice.
    if (last && !isLastPage && !isRunning) {
      fetchMore({ data: { postId, query: { type, last } } });
    }
  };

  // Running counts as loading just while there are no ids, so the voters on screen stay when a
  // further page is fetched.
  const isLoading = isUnfetched || (!!isRunning && ids.length === 0);
  return { votes: ids, votesType: type, setVotesType, onEndReached, isLoading };
};

/** Who voted on a post. */
export default function PostVotes() {
  const postId = useNavigationParam('PostVotes', 'postId', '');
  const up = useSelectorFor(post.selectors.selectRecommendedCount, postId);
  const down = useSelectorFor(post.selectors.selectDisapprovedCount, postId);
  return <VotesListView {...usePostVotes(postId)} votesTypes={addVotesCount(up, down)} />;
}
