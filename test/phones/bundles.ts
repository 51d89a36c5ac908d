import { execFile } from 'node:child_process';
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import { expoEnvironment, getLocalValues } from '../../scripts/localEnvironment.mjs';
import type { Platform } from './native/device';
import { SERVICE_ADDRESS } from './native/network';

export const BUILDS = ['development', 'release'] as const;
export type Build = (typeof BUILDS)[number];

type Options = {
  build: Build;
  platforms: readonly Platform[];
  /** Where the bundles go. */
  folder: string;
  /** Another Expo app than this one. */
  project?: string;
};

const run = promisify(execFile);

/** Has Metro write the bundles as JavaScript text, and gives the file of each platform. */
export const exportBundles = async ({ build, platforms, folder, project }: Options) => {
  await run(
    process.execPath,
    [
      require.resolve('expo/bin/cli'),
      'export',
      ...platforms.flatMap(os => ['--platform', os]),
      ...(build === 'development' ? ['--dev'] : []),
      ...['--no-bytecode', '--no-minify', '--max-workers', '3', '--output-dir', folder],
    ],
    {
      cwd: project,
      env: {
        ...process.env,
        ...expoEnvironment,
        ...getLocalValues(SERVICE_ADDRESS),
        ENV: 'PROD',
        CI: '1',
      },
    },
  );
  return platforms.map(os => {
    const scripts = path.join(folder, '_expo/static/js', os);
    const name = readdirSync(scripts).find(file => file.endsWith('.js')) ?? '';
    return { os, build, bundle: path.join(scripts, name) };
  });
};

const HERMESC: Readonly<Record<string, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Compiles a bundle as a store build does. It fails on syntax that Hermes does not know. */
export const compileToBytecode = async (bundle: string) => {
  const home = path.dirname(require.resolve('hermes-compiler/package.json'));
  const compiler = path.join(home, 'hermesc', HERMESC[process.platform] ?? '');
  await run(compiler, ['-emit-binary', '-O', '-w', '-out', `${bundle}.hbc`, bundle]);
};
