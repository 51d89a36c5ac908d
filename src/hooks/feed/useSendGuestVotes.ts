import { useEffect } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import type { VoteKind, VotesBody } from '@/api/records/vote';
import { auth } from '@/state/account/auth';
import { CHUNK_SHAPE, CHUNK_SIZE, guestVotes } from '@/state/feed/guestVotes';
import { votePosts } from '@/state/feed/votePosts';
import { votesQueue } from '@/state/feed/votesQueue';
import type { Action, AppState } from '@/state/kit';

const KINDS: readonly VoteKind[] = ['recommended', 'disapproved', 'skipped'];

/** The bodies that carry the lists: one, or as many as it takes with one kind in each. */
const splitVotes = (lists: VotesBody): VotesBody[] => {
  const count = KINDS.reduce((sum, kind) => sum + lists[kind].length, 0);
  if (count <= CHUNK_SIZE) {
    return [lists];
  }
  return KINDS.flatMap(kind =>
    Array.from({ length: Math.ceil(lists[kind].length / CHUNK_SIZE) }, (_, i) => ({
      ...CHUNK_SHAPE,
      [kind]: lists[kind].slice(i * CHUNK_SIZE, (i + 1) * CHUNK_SIZE),
    })),
  );
};

const selectDueVotes = (state: AppState) =>
  auth.selectors.selectIsAuthenticated(state) &&
  guestVotes.selectors.selectVotesAndSkippedCount(state) > 0
    ? guestVotes.selectors.selectVotesAndSkipped(state)
    : undefined;

/**
 * Sends what the customer did as a guest, once signed in. It watches the store, as the Feed does not
 * render behind another tab: whoever signs up at the checkout needs the votes' credits there.
 */
export const useSendGuestVotes = () => {
  const store = useStore<AppState, Action>();
  useEffect(() => {
    let seen: VotesBody | undefined;
    const send = () => {
      const state = store.getState();
      const lists = selectDueVotes(state);
      const isNew = !shallowEqual(lists, seen);
      seen = lists;
      // They may be on their way already when the Feed remounts.
      if (lists && isNew && !votesQueue.selectors.selectIsSending(state)) {
        for (const data of splitVotes(lists)) {
          store.dispatch(votePosts.creators.fetch({ data }));
        }
      }
    };
    send();
    return store.subscribe(send);
  }, [store]);
};
