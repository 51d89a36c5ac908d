type Page = {
  /** Expo's loader. It fetches a chunk once, and again after a failure. */
  __loadBundleAsync(path: string): Promise<void>;
  /** Written into the page by scripts/buildWeb.mjs. The development server has no shared chunks. */
  __sharedChunks?: { paths: string[]; needs: Record<number, number[]> };
};

const page = globalThis as typeof globalThis & Page;

export const IS_CODE_FETCHED: boolean = true;

const { paths = [], needs = {} } = page.__sharedChunks ?? {};

/** Loads the shared chunks without which a lazily imported module cannot run. */
export const loadSharedChunks = (moduleId: number) =>
  Promise.all(
    paths
      .filter((_, index) => needs[moduleId]?.includes(index))
      .map(path => page.__loadBundleAsync(path)),
  );

/** One after the other, so that the screens' large chunk takes no bandwidth from the tab bar's. */
export const preloadSharedChunks = async () => {
  try {
    for (const path of paths) {
      await page.__loadBundleAsync(path);
    }
  } catch {
    // Whatever needs the chunk asks for it again.
  }
};
