import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useRef } from 'react';
import { useDispatch } from 'react-redux';
import type { Action, Outcome } from '@/state/kit';

/**
 * Tells whether the component is still on the visit on which it asked: neither unmounted nor covered
 * by another screen since.
 */
const useVisit = () => {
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
  return visit;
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
  const visit = useVisit();
  return useMemo(
    () =>
      (...[payload, ...rest]: Given) =>
        new Promise<Outcome<AnswerOf<Given[0]>>>(resolve => {
          const asked = visit.current;
          const onOutcome = (outcome: Outcome<AnswerOf<Given[0]>>) =>
            resolve(visit.current === asked ? outcome : { kind: 'dropped' });
          const options = { ...(payload as object | undefined), onOutcome };
          dispatch(create(...([options, ...rest] as unknown as Given)));
        }),
    [dispatch, create, visit],
  );
};
