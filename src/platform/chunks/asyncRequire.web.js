// What `import()` calls in the browser (see metro.config.js). Expo's own version expects the shared
// chunk to have come with the page, and a module that once ran without its imports stays broken.
const expoAsyncRequire = require('expo/internal/async-require-module');
const { loadSharedChunks } = require('./index.web');

const asyncRequire = async (moduleId, paths, name) => {
  expoAsyncRequire.prefetch(moduleId, paths);
  await loadSharedChunks(moduleId);
  return expoAsyncRequire(moduleId, paths, name);
};

module.exports = Object.assign(asyncRequire, expoAsyncRequire);
