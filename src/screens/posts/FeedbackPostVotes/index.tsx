import { useState } from 'react';
import { type VotesList, VotesListView } from '@/components/posts/VotesListView/VotesListView';
import { addVotesCount, type VotesType } from '@/components/posts/VotesListView/votesTypes';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { feedbackVotes } from '@/state/feed/feedbackVotes';
import { closetItem } from '@/state/orders/closetItem';
import { storedFeedback } from '@/state/returns/storedFeedback';

const NONE: readonly string[] = [];

const { selectors, creators } = feedbackVotes;

const useFeedbackPostVotes = (): VotesList => {
  const postIds = useNavigationParam('FeedbackPostVotes', 'postIds') ?? NONE;
  const [type, setVotesType] = useState<VotesType>('recommended');
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  // Both kinds of vote share one list: until a page of this kind is here, it holds the others.
  const isOfType = useAppSelector(state => selectors.selectStoredType(state, ...postIds)) === type;
  const stored = useAppSelector(state => selectors.selectUniqItems(state, ...postIds));
  const last = useAppSelector(state => selectors.selectLastItemId(state, ...postIds));
  const isRunning = useAppSelector(state => selectors.selectIsLoading(state, ...postIds));
  const isLastPage = useAppSelector(state => selectors.selectIsLastPage(state, ...postIds));

  const hasFailed = useAppSelector(state => selectors.selectHasFailed(state, ...postIds));
  const load = () => fetch({ data: { type, postIds: [...postIds] } });
  useLoad(load, [postIds, type], hasFailed && !isOfType);
  const onEndReached = () => {
    if (isOfType && !isLastPage && !isRunning) {
      fetchMore({ data: { type, postIds: [...postIds], last } });
    }
  };

  const votes = isOfType ? stored : NONE;
  const isLoading = !isOfType || (!!isRunning && votes.length === 0);
  return { votes, votesType: type, setVotesType, onEndReached, isLoading };
};

/** Who voted on the posts of the box item that the customer gives feedback on. */
export default function FeedbackPostVotes() {
  const closetId = useAppSelector(storedFeedback.selectors.selectActiveClosetId);
  const up = useSelectorFor(closetItem.selectors.selectUpCount, closetId);
  const down = useSelectorFor(closetItem.selectors.selectDownCount, closetId);
  return <VotesListView {...useFeedbackPostVotes()} votesTypes={addVotesCount(up, down)} />;
}
