import type { Runtime } from './runtime';

type Factory = (...args: unknown[]) => void;
type Define = (factory: Factory, id: number, ...rest: unknown[]) => void;

/** Sits between the bundle and Metro's `__d`, to see which modules there are and which have run. */
export const watchModules = ({ realm }: Runtime) => {
  const factories = new Map<number, Factory>();
  let count = 0;
  let define: Define | undefined;
  const watch: Define = (factory, id, ...rest) => {
    factories.set(id, factory);
    const counted: Factory = (...args) => {
      count += 1;
      factory(...args);
    };
    define?.(counted, id, ...rest);
  };
  Object.defineProperty(realm, '__d', {
    get: () => define && watch,
    set: (metros: Define) => {
      define = metros;
    },
  });

  return {
    countModulesRun: () => count,
    /** What one of the bundle's modules exports under a name that no other uses. */
    findExport<Value>(name: string): Value {
      const exporting = new RegExp(`\\bexports(\\.${name} =|, ["']${name}["'])`);
      const [id] = [...factories].find(([, factory]) => exporting.test(String(factory))) ?? [];
      const load = realm['__r'];
      if (id === undefined || typeof load !== 'function') {
        throw new Error(`No module of the bundle exports ${name}`);
      }
      return load(id)[name];
    },
  };
};
