import { spawnSync } from 'node:child_process';
import { mkdirSync, symlinkSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const PAGE = `
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
registerRootComponent(() => createElement(Text, { testID: 'first' }, 'Ostivan'));
`;

const METRO = (project: string) => `
const { getDefaultConfig } = require('expo/metro-config');
const config = getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(path.join(project, 'node_modules'))}];
// The phones' bundles inline their imports, as our own do.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform !== 'web' },
});
module.exports = config;
`;

/** Writes a bare Expo app as the baseline for ours: it renders one text. */
export const writeBareApp = (folder: string) => {
  const project = process.cwd();
  mkdirSync(path.join(folder, 'public'), { recursive: true });
  symlinkSync(path.join(project, 'node_modules'), path.join(folder, 'node_modules'));
  const write = (name: string, text: string) => writeFileSync(path.join(folder, name), text);
  write('package.json', JSON.stringify({ name: 'bare', version: '1.0.0', main: 'index.js' }));
  write('app.json', JSON.stringify({ expo: { name: 'bare', slug: 'bare' } }));
  write('babel.config.js', "module.exports = { presets: ['babel-preset-expo'] };");
  write('metro.config.js', METRO(project));
  write('index.js', PAGE);
  // Browsers request the favicon.
  write('public/favicon.ico', '');
};

/** Builds the bare app in that folder for the browser. */
export const buildBareApp = (folder: string) => {
  const out = path.join(folder, 'out');
  const { status, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', 'web', '--output-dir', out],
    { cwd: folder, encoding: 'utf8' },
  );
  if (status !== 0) {
    throw new Error(stderr);
  }
  return out;
};
