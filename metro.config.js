const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { readEnvironment, writeBuildValues } = require('./scripts/buildValues');
const { withModuleGraph } = require('./scripts/moduleGraph');

const config = getDefaultConfig(__dirname);

/** Modules that this build swaps in for committed ones. */
const replacements = new Map([
  [path.join(__dirname, 'src/config/buildValues.ts'), writeBuildValues(__dirname)],
]);
const environment = readEnvironment(__dirname);
if (environment.ENV === 'DEV') {
  // Chosen here and not in the code, so that no release carries them.
  const swap = (folder, real, standIn) => {
    const inFolder = file => path.join(__dirname, 'src/platform', folder, file);
    replacements.set(inFolder(real), inFolder(standIn));
  };
  swap('socialSignIn', 'index.web.ts', 'standIns.ts');
  swap('klarna', 'index.web.tsx', 'standIn.tsx');
  if (!environment.STRIPE_KEY) {
    swap('payments', 'index.ts', 'standIn.ts');
    swap('payments', 'index.web.ts', 'standIn.ts');
  }
}

const asyncRequire = path.join(__dirname, 'src/platform/chunks/asyncRequire.web.js');

config.resolver.resolveRequest = (context, name, platform) => {
  const isAsyncRequire = name === config.transformer.asyncRequireModulePath;
  if (platform === 'web' && isAsyncRequire && context.originModulePath !== asyncRequire) {
    return { type: 'sourceFile', filePath: asyncRequire };
  }
  const found = context.resolveRequest(context, name, platform);
  const filePath = found.type === 'sourceFile' && replacements.get(found.filePath);
  return filePath ? { type: 'sourceFile', filePath } : found;
};

// On phones a module runs when something of it is first used, not when it is imported.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, options, ...rest) => {
  const { transform, ...others } = await getTransformOptions(entries, options, ...rest);
  return { ...others, transform: { ...transform, inlineRequires: options.platform !== 'web' } };
};

if (process.env.MODULE_GRAPH) {
  const { serializer } = config;
  serializer.customSerializer = withModuleGraph(
    serializer.customSerializer,
    process.env.MODULE_GRAPH,
  );
}

module.exports = config;
