import { type ComponentType, useEffect, useState, useSyncExternalStore } from 'react';
import { IS_CODE_FETCHED } from '@/platform/chunks';

/** The most that the Feed may keep the rest waiting: not at all when a link opens another screen. */
const LONGEST_WAIT = IS_CODE_FETCHED && window.location.pathname !== '/' ? 0 : 4000;
const RETRY_AFTER = 3000;

let isOver = false;
const listeners = new Set<() => void>();

export const endFirstLook = () => {
  isOver = true;
  for (const tell of listeners) {
    tell();
  }
};

const subscribe = (tell: () => void) => {
  listeners.add(tell);
  return () => {
    listeners.delete(tell);
  };
};

/** Ends once the first look is on the screen, or it is plain that there will be none. */
export const waitForFirstLook = () =>
  new Promise<void>(resolve => {
    if (isOver) {
      resolve();
    } else {
      subscribe(resolve);
    }
  });

/** For what a browser draws only after its first look. Phones hold nothing back: always true. */
export const useIsFirstLookOver = IS_CODE_FETCHED
  ? () => useSyncExternalStore(subscribe, () => isOver)
  : () => true;

/** For what is the first look, once it is drawn. */
export const useEndFirstLook = (isDrawn = true) => {
  useEffect(() => {
    if (isDrawn && !isOver) {
      requestAnimationFrame(() => setTimeout(endFirstLook));
    }
  }, [isDrawn]);
};

/** For the Feed, which shows a loader until its first look comes: the rest must not wait for long. */
export const useLimitFirstLook = () => {
  useEffect(() => {
    if (!isOver) {
      const timer = setTimeout(endFirstLook, LONGEST_WAIT);
      return () => clearTimeout(timer);
    }
  }, []);
};

/** Tries until it works or is called off: a browser without a connection can't load code yet. */
export const keepTrying = (run: () => Promise<unknown>) => {
  let isWanted = true;
  let retry: ReturnType<typeof setTimeout> | undefined;
  const attempt = () => {
    run().catch(() => {
      retry = isWanted ? setTimeout(attempt, RETRY_AFTER) : undefined;
    });
  };
  attempt();
  return () => {
    isWanted = false;
    clearTimeout(retry);
  };
};

let preparation: () => Promise<void> = async () => {};
let prepared: Promise<void> | undefined;

/** Sets what loads after the first look and before any lazy screen: the other slices. */
export const setPreparation = (run: () => Promise<void>) => {
  preparation = run;
};

/** Runs the preparation once, and again after a failure. */
export const prepare = () => {
  prepared ??= preparation().catch(error => {
    prepared = undefined;
    throw error;
  });
  return prepared;
};

export const usePrepareAfterFirstLook = () =>
  useEffect(() => keepTrying(() => waitForFirstLook().then(prepare)), []);

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/**
 * A component whose code a browser fetches after the first look, and that draws nothing until then.
 * List its file in scripts/splitSharedChunk.mjs, or it waits for all that the lazy screens share.
 */
export const afterFirstLook = <Props extends object = object>(load: Load<Props>) => {
  let loaded: ComponentType<Props> | undefined;

  // biome-ignore lint/correctness/noComponentHookFactories: called once, where a module loads
  return function Later(props: Props) {
    const canLoad = useIsFirstLookOver();
    const [Loaded, setLoaded] = useState(() => loaded);
    useEffect(() => {
      if (Loaded || !canLoad) {
        return;
      }
      return keepTrying(async () => {
        loaded = (await load()).default;
        setLoaded(() => loaded);
      });
    }, [canLoad, Loaded]);
    return Loaded ? <Loaded {...props} /> : null;
  };
};
