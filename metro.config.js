const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { writeBuildValues } = require('./scripts/buildValues');

const config = getDefaultConfig(__dirname);

const committed = path.join(__dirname, 'src/config/buildValues.ts');
const generated = writeBuildValues(__dirname);

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  return found.type === 'sourceFile' && found.filePath === committed
    ? { type: 'sourceFile', filePath: generated }
    : found;
};

module.exports = config;
