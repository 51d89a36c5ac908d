import { useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Action, AppState } from '@/state/kit';

export const useAppSelector = useSelector.withTypes<AppState>();

type Creator<Args extends never[]> = (...args: Args) => Action;

/** The creator bound to the store. It keeps its identity, so it can go into lists of inputs. */
export const useAction = <Args extends never[]>(creator: Creator<Args>) => {
  const dispatch = useDispatch();
  return useMemo(
    () =>
      (...args: Args) => {
        dispatch(creator(...args));
      },
    [dispatch, creator],
  );
};
