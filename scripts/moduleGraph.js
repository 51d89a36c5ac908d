const { writeFileSync } = require('node:fs');
const path = require('node:path');

/** Makes Metro's serializer also write which module imports which, for splitSharedChunk.mjs. */
const withModuleGraph = (serialize, file) =>
  Object.assign(async (entry, preModules, graph, options) => {
    const bundle = await serialize(entry, preModules, graph, options);
    const getId = name => options.createModuleId(name, { platform: 'web', environment: 'client' });
    const getImports = ({ dependencies }, isLazy) =>
      [...dependencies.values()]
        .filter(({ absolutePath, data }) => absolutePath && Boolean(data.data.asyncType) === isLazy)
        .map(({ absolutePath }) => getId(absolutePath));
    const modules = [...graph.dependencies.values()].map(module => ({
      id: getId(module.path),
      file: path.relative(options.projectRoot, module.path).replaceAll(path.sep, '/'),
      imports: getImports(module, false),
      lazyImports: getImports(module, true),
    }));
    writeFileSync(file, JSON.stringify(modules));
    return bundle;
  }, serialize);

module.exports = { withModuleGraph };
