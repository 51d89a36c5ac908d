import { type ReactNode, useEffect, useRef } from 'react';
import { AppState as PhoneAppState } from 'react-native';
import { useDispatch } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { useCheckConnection } from '@/hooks/shell/useCheckConnection';
import { networkInfo } from '@/platform/network';
import type { NetworkRecord } from '@/platform/network/types';
import { network } from '@/state/shell/network';

const { selectIsConnected, selectIsQueueEmpty } = network.selectors;

/** Milliseconds before the next check while the server can't be reached; each pause doubles. */
const SHORTEST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** A device that doesn't know yet counts as online. */
const summarize = ({ isConnected, isInternetReachable }: NetworkRecord) =>
  `${isConnected !== false} ${isInternetReachable !== false}`;

/**
 * Asks the server whether it can be reached: at start, when the device loses or finds its network,
 * and again and again while it could not or while requests wait for it. A "yes" sends those.
 */
export function NetworkProvider({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const isSettled = useAppSelector(state => selectIsConnected(state) && selectIsQueueEmpty(state));
  const pause = useRef(SHORTEST_PAUSE);
  /**
   * When the next check is due, or 0. A change that is sent ahead leaves the queue for a moment, which must
   * not put off the check: only after one do its failures count.
   */
  const due = useRef(0);

  const check = useCheckConnection();

  // A request that got through reports the connection too, but in a batch, which starts nothing.
  const isConnected = useAppSelector(selectIsConnected);
  useOnChange(isConnected, () => {
    if (isConnected) {
      dispatch(network.creators.signOfLife());
    }
  });

  useEffect(() => {
    void check();
    // Whoever only watches a show sends no request that could fail.
    let last = summarize({});
    return networkInfo.subscribe(record => {
      if (summarize(record) !== last) {
        last = summarize(record);
        void check();
      }
    });
  }, [check]);

  useEffect(() => {
    if (isSettled) {
      // Reset the backoff only after a quiet spell: the health check may pass while all else fails.
      const calm = setTimeout(() => {
        pause.current = SHORTEST_PAUSE;
        due.current = 0;
      }, LONGEST_PAUSE);
      return () => clearTimeout(calm);
    }

    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const checkAndWait = async () => {
      clearTimeout(timer);
      pause.current = Math.min(pause.current * 2, LONGEST_PAUSE);
      due.current = 0;
      await check();
      wait();
    };
    const wait = () => {
      if (!isOver) {
        clearTimeout(timer);
        due.current ||= performance.now() + pause.current;
        timer = setTimeout(checkAndWait, due.current - performance.now());
      }
    };
    wait();

    const appState = PhoneAppState.addEventListener('change', state => {
      if (state === 'active') {
        void checkAndWait();
      }
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
      appState.remove();
    };
  }, [isSettled, check]);

  return children;
}
