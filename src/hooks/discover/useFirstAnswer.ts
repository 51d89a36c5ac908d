import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import type { Action, AppState } from '@/state/kit';

type OfGroup = (state: AppState, groupKey: string) => unknown;

type GroupedSlice<Request> = {
  creators: { fetch: (payload: { data: Request }) => Action };
  selectors: { selectItem: OfGroup; selectItemError: OfGroup; selectItemLoading: OfGroup };
};

/** Asks for what a slice doesn't hold under the key, and tells whether that is still awaited. */
export const useFirstAnswer = <Request>(
  { creators, selectors }: GroupedSlice<Request>,
  data: Request,
  groupKey: string,
) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isStored = useAppSelector(state => !!selectors.selectItem(state, groupKey));
  const error = useSelectorFor(selectors.selectItemError, groupKey);
  const isLoading = useAppSelector(state => !!selectors.selectItemLoading(state, groupKey));

  const ask = useEvent((key: string) => {
    const state = getState();
    if (!selectors.selectItem(state, key) && !selectors.selectItemLoading(state, key)) {
      dispatch(creators.fetch({ data }));
    }
  });
  useEffect(() => ask(groupKey), [groupKey]);
  // Signing out empties the slice under a screen that stays.
  const isUntouched = !isStored && !error && !isLoading;
  useEffect(() => {
    if (isUntouched) {
      ask(groupKey);
    }
  }, [isUntouched, groupKey]);
  useTryAgain(!!error && !isStored && !isLoading, () => ask(groupKey));

  return !isStored;
};
