/** The global under which Metro keeps its chunk loader. */
const bundler = globalThis as { __loadBundleAsync?: (path: string) => Promise<void> };

/**
 * Metro's common chunk loads after the entry bundle. No lazy chunk may run before it has been
 * evaluated.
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
