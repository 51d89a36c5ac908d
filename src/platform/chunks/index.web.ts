/** Where the bundler keeps what loads a chunk. */
const bundler = globalThis as { __loadBundleAsync?: (path: string) => Promise<void> };

/**
 * Code that only later chunks share loads behind the start's own. None of them may run before the
 * page has read it.
 */
export const orderChunks = () => {
  const load = bundler.__loadBundleAsync;
  if (!load || document.readyState === 'complete') {
    return;
  }
  const isPageRead = new Promise<void>(done => {
    document.addEventListener('DOMContentLoaded', () => done(), { once: true });
  });
  bundler.__loadBundleAsync = path => Promise.all([load(path), isPageRead]).then(() => {});
};
