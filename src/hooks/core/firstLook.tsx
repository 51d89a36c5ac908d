import { type ComponentType, useEffect, useState, useSyncExternalStore } from 'react';

/** The most that the first look may keep the rest waiting. */
const LONGEST_WAIT = 4000;
const RETRY_AFTER = 3000;

let isOver = false;
let prepare: () => Promise<void> = async () => {};
let prepared: Promise<void> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/** What the rest of the app needs before any of it is drawn. */
export const setPreparation = (run: () => Promise<void>) => {
  prepare = run;
};

const prepareOnce = () => {
  prepared ??= prepare().catch(error => {
    prepared = undefined;
    throw error;
  });
  return prepared;
};

export const endFirstLook = () => {
  clearTimeout(timer);
  isOver = true;
  for (const tell of listeners) {
    tell();
  }
};

const subscribe = (tell: () => void) => {
  listeners.add(tell);
  if (!isOver) {
    timer ??= setTimeout(endFirstLook, LONGEST_WAIT);
  }
  return () => {
    listeners.delete(tell);
  };
};

export const waitForFirstLook = () =>
  new Promise<void>(resolve => {
    if (isOver) {
      resolve();
    } else {
      subscribe(resolve);
    }
  });

/**
 * The start belongs to the first look: whatever it does not need waits until it is on the screen, or
 * until it is plain that there will be none.
 */
export const useIsFirstLookOver = () => useSyncExternalStore(subscribe, () => isOver);

/** For what is the first look, once it is drawn. */
export const useEndFirstLook = (isDrawn = true) => {
  useEffect(() => {
    if (isDrawn && !isOver) {
      requestAnimationFrame(() => setTimeout(endFirstLook));
    }
  }, [isDrawn]);
};

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** A component whose code loads after the first look. Until then it draws nothing. */
export const afterFirstLook = <Props extends object = object>(load: Load<Props>) => {
  let Loaded: ComponentType<Props> | undefined;

  // biome-ignore lint/correctness/noComponentHookFactories: called once, where a module loads
  return function Later(props: Props) {
    const canLoad = useIsFirstLookOver();
    const [attempt, setAttempt] = useState(0);
    useEffect(() => {
      if (Loaded || !canLoad) {
        return;
      }
      let isWanted = true;
      const show = () => isWanted && setAttempt(before => before + 1);
      Promise.all([load(), prepareOnce()]).then(
        ([module]) => {
          Loaded = module.default;
          show();
        },
        // A browser without a connection can't load the rest yet.
        () => setTimeout(show, RETRY_AFTER),
      );
      return () => {
        isWanted = false;
      };
    }, [canLoad, attempt]);
    return Loaded ? <Loaded {...props} /> : null;
  };
};
