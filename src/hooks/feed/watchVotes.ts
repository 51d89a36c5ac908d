import type { Store } from 'redux';
import { auth } from '@/state/account/auth';
import { guestVotes } from '@/state/feed/guestVotes';
import { vote } from '@/state/feed/vote';
import { votePosts } from '@/state/feed/votePosts';
import { votesQueue } from '@/state/feed/votesQueue';
import type { Action, AppState } from '@/state/kit';
import type { TrackedVote } from './useTrackVote';

const read = (state: AppState) => ({
  isAuthenticated: auth.selectors.selectIsAuthenticated(state),
  answer: votePosts.selectors.selectData(state),
  queue: votesQueue.selectors.selectVotesPayload(state),
  id: vote.selectors.selectId(state),
  access: vote.selectors.selectAccess(state),
  type: vote.selectors.selectType(state),
  actionName: vote.selectors.selectActionName(state),
  interaction: vote.selectors.selectInteraction(state),
});
type View = ReturnType<typeof read>;

/** The stored vote, unless it is a skip: skips have no analytics event. */
const getTrackable = ({ id, access, actionName, interaction }: View) =>
  id && access && actionName && interaction
    ? { postId: id, feed: access, actionName, interaction }
    : undefined;

const getHasChanged = (before: View, now: View, fields: readonly (keyof View)[]) =>
  fields.some(field => before[field] !== now[field]);

/**
 * Forwards each vote: a customer's to the server, a guest's to the guest's lists, both to
 * analytics. It subscribes to the store instead of relying on renders, so that of two votes in one
 * tick neither is missed.
 */
export const watchVotes = (
  store: Pick<Store<AppState, Action>, 'dispatch' | 'getState' | 'subscribe'>,
  trackVote: (vote: TrackedVote) => unknown,
) => {
  let now = read(store.getState());
  // The first answer after a sign-in is for what the guest did, which was tracked back then.
  let isArmed = now.isAuthenticated;
  let hasNews = true;

  const send = () => {
    const state = store.getState();
    if (
      hasNews &&
      auth.selectors.selectIsAuthenticated(state) &&
      votesQueue.selectors.selectHasVotes(state) &&
      // A guest's votes go first, perhaps in several requests. The queue holds them too.
      !votesQueue.selectors.selectIsSending(state) &&
      guestVotes.selectors.selectVotesAndSkippedCount(state) === 0
    ) {
      // What fails waits for the next vote, and is not sent again and again.
      hasNews = false;
      store.dispatch(
        votePosts.creators.fetch({ data: votesQueue.selectors.selectVotesPayload(state) }),
      );
    }
  };

  const onChange = () => {
    const before = now;
    now = read(store.getState());
    const { isAuthenticated, answer, id, type } = now;
    const trackable = getTrackable(now);
    hasNews ||= getHasChanged(before, now, ['isAuthenticated', 'queue']);

    if (before.isAuthenticated && !isAuthenticated) {
      isArmed = false;
    }
    if (isAuthenticated && answer && answer !== before.answer && trackable) {
      if (isArmed) {
        trackVote({ ...trackable, creditsEarned: 100 * (answer.creditAdded ?? 0) });
      }
      isArmed = true;
    }
    if (!isAuthenticated) {
      if (trackable && getHasChanged(before, now, ['id', 'access', 'actionName', 'interaction'])) {
        // Asked before the vote is counted, this is what it earns.
        const creditsEarned = guestVotes.selectors.selectAddedCredits(store.getState());
        trackVote({ ...trackable, creditsEarned });
      }
      if (id && type && getHasChanged(before, now, ['isAuthenticated', 'id', 'type'])) {
        const data = { [type]: [id] };
        store.dispatch(
          type === 'skipped'
            ? guestVotes.creators.skipAsGuest({ data: { skipped: [id] } })
            : guestVotes.creators.voteAsGuest({ data }),
        );
      }
    }
    send();
  };

  const stop = store.subscribe(onChange);
  send();
  return stop;
};
