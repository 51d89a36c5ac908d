// Metro puts every module that two lazy imports share into one chunk, which grows with each screen.
// This takes out of it what the app needs right after its first look, and fails if that has Reanimated.
import { createHash } from 'node:crypto';

/** Each group gets a file with the shared modules that it imports and no group before it does. */
const GROUPS = {
  frame: ['src/app/Frame.tsx', 'src/app/Notices.tsx'],
  feed: ['src/screens/feed/Feed/FeedFrame.tsx', 'src/components/posts/PostCard/PostOverlay.tsx'],
  services: ['src/app/services/Services.tsx', 'src/state/allSlices.ts'],
  // The sign-in wall: the first screen of half of all new installs.
  intro: ['src/screens/onboarding/IntroSignIn/index.tsx'],
};

/** The code of each module of a chunk, by id. Metro ends it with the id and the dependency map. */
const readModules = code =>
  new Map(
    code.split(/^(?=__d\(function\()/m).map(text => {
      const [, id] = text.match(/\},(\d+),(?:\[[\w,]*\]|\{"[^()]*\})\);\s*$/) ?? [];
      if (!id) {
        throw new Error(`Unknown end of a module: ${text.slice(-200)}`);
      }
      return [Number(id), text.trimEnd()];
    }),
  );

/**
 * @param code Metro's shared chunk.
 * @param graph Every module's `id`, `file`, `imports` and `lazyImports`, from metro.config.js.
 * @returns The new files, and for each lazily imported module the indexes of those that it needs.
 */
export const splitSharedChunk = (code, graph) => {
  const left = readModules(code);
  const byId = new Map(graph.map(module => [module.id, module]));
  const getId = file => {
    const module = graph.find(module => module.file === file);
    if (!module) {
      throw new Error(`${file} is no module of the app: mend GROUPS in splitSharedChunk.mjs`);
    }
    return module.id;
  };
  const withImports = ids => {
    const found = new Set(ids);
    for (const id of found) {
      for (const imported of byId.get(id)?.imports ?? []) {
        found.add(imported);
      }
    }
    return [...found];
  };

  const isOfReanimated = id =>
    byId.get(id)?.file.startsWith('node_modules/react-native-reanimated/');
  const start = withImports(['index.ts', ...Object.values(GROUPS).flat()].map(getId));
  const importer = start
    .map(id => byId.get(id))
    .find(module => module?.imports.some(isOfReanimated));
  if (importer) {
    const users = start.filter(id => byId.get(id)?.imports.includes(importer.id));
    const files = users.map(id => byId.get(id).file).join(', ');
    throw new Error(`The start loads Reanimated with ${importer.file}, for ${files}`);
  }

  const files = [];
  const fileOf = new Map();
  const take = (name, ids) => {
    const taken = ids.filter(id => left.has(id));
    const text = taken.map(id => left.get(id)).join('\n');
    for (const id of taken) {
      left.delete(id);
      fileOf.set(id, files.length);
    }
    files.push({ name: `__${name}-${createHash('md5').update(text).digest('hex')}.js`, text });
  };
  for (const [name, roots] of Object.entries(GROUPS)) {
    take(name, withImports(roots.map(getId)));
  }
  take('common', [...left.keys()]);

  const needs = {};
  for (const id of new Set(graph.flatMap(module => module.lazyImports))) {
    needs[id] = [...new Set(withImports([id]).flatMap(needed => fileOf.get(needed) ?? []))];
  }
  return { files, needs };
};
