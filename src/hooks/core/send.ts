import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useMemo, useRef } from 'react';
import { useDispatch } from 'react-redux';
import type { Action, Outcome } from '@/state/kit';

/**
 * For what takes a while and is no slice's request. Called when that begins, it gives a function which
 * tells whether the component is still on the same visit: neither unmounted nor covered by another
 * screen since.
 */
export const useVisit = () => {
  const navigation = useContext(NavigationContext);
  const visit = useRef(0);
  useEffect(() => {
    const end = () => {
      visit.current += 1;
    };
    const stopListening = navigation?.addListener('blur', end);
    return () => {
      stopListening?.();
      end();
    };
  }, [navigation]);
  return useCallback(() => {
    const begun = visit.current;
    return () => visit.current === begun;
  }, []);
};

type AnswerOf<Payload> =
  NonNullable<Payload> extends { onSuccess?: (answer: infer Answer) => void } ? Answer : never;

/**
 * Makes a slice's request and gives its outcome, when the store holds what came of it. The outcome
 * belongs to the visit that asked: whoever has left the screen hears only `dropped`, and is not moved.
 *
 *     const book = useSend(requestPickUp.creators.fetch);
 *     const { kind } = await book({ data });
 */
export const useSend = <Given extends unknown[]>(create: (...args: Given) => Action) => {
  const dispatch = useDispatch();
  const beginVisit = useVisit();
  return useMemo(
    () =>
      (...[payload, ...rest]: Given) =>
        new Promise<Outcome<AnswerOf<Given[0]>>>(resolve => {
          const getIsHere = beginVisit();
          const onOutcome = (outcome: Outcome<AnswerOf<Given[0]>>) =>
            resolve(getIsHere() ? outcome : { kind: 'dropped' });
          const options = { ...(payload as object | undefined), onOutcome };
          dispatch(create(...([options, ...rest] as unknown as Given)));
        }),
    [dispatch, create, beginVisit],
  );
};
