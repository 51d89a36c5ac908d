const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { readEnvironment, writeBuildValues } = require('./scripts/buildValues');

const config = getDefaultConfig(__dirname);

/** Modules that this build swaps in for committed ones. */
const replacements = new Map([
  [path.join(__dirname, 'src/config/buildValues.ts'), writeBuildValues(__dirname)],
]);
if (readEnvironment(__dirname).ENV === 'DEV') {
  // Chosen here and not in the code, so that no release carries them.
  const folder = path.join(__dirname, 'src/platform/socialSignIn');
  replacements.set(path.join(folder, 'index.web.ts'), path.join(folder, 'standIns.ts'));
}

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const filePath = found.type === 'sourceFile' && replacements.get(found.filePath);
  return filePath ? { type: 'sourceFile', filePath } : found;
};

module.exports = config;
