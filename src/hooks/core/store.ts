import { useMemo, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Action, AppState } from '@/state/kit';

export const useAppSelector = useSelector.withTypes<AppState>();

/** One value that the store holds about one record, e.g. `useSelectorFor(selectStock, productId)`. */
export const useSelectorFor = <Id, Value>(select: (state: AppState, id: Id) => Value, id: Id) =>
  useAppSelector(state => select(state, id));

/** For what a tap or an effect only reads at its moment: no change of it draws anything. */
export const useGetState = () => useStore<AppState>().getState;

type Creator<Args extends unknown[]> = (...args: Args) => Action;

/** The creator bound to the store. It keeps its identity, so dependency lists need not name it. */
export const useAction = <Args extends unknown[]>(creator: Creator<Args>) => {
  const dispatch = useDispatch();
  return useMemo(
    () =>
      (...args: Args) => {
        dispatch(creator(...args));
      },
    [dispatch, creator],
  );
};

/** Several creators bound at once, in the order given. Only the first render's list counts. */
export const useActions = <const Creators extends readonly ((...args: never[]) => Action)[]>(
  creators: Creators,
) => {
  const dispatch = useDispatch();
  const bind = () =>
    creators.map(creator => (...args: never[]) => {
      dispatch(creator(...args));
    }) as unknown as {
      [Index in keyof Creators]: (...args: Parameters<Creators[Index]>) => void;
    };
  return useState(bind)[0];
};
