import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { Action, AppState } from '@/state/kit';
import { useTrackVote } from './useTrackVote';
import { watchCredits } from './watchCredits';
import { watchVotes } from './watchVotes';

/** Looks after every vote for as long as the app runs. Mounted once. */
export const useVotes = () => {
  const store = useStore<AppState, Action>();
  const trackVote = useTrackVote();
  useEffect(() => watchVotes(store, trackVote), [store, trackVote]);
  useEffect(() => watchCredits(store), [store]);
};
