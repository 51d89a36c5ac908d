import vm from 'node:vm';

/** The global object of a JavaScript world other than Node's own. */
export type Realm = typeof globalThis & Record<string, unknown>;

export const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
export const FRAME = { x: 0, y: 0, width: SCREEN.width, height: SCREEN.height };

export const createRealm = () => {
  const context = vm.createContext({});
  const realm: Realm = vm.runInContext('globalThis', context);
  return { context, realm };
};

/** An error of another realm is no `instanceof Error`. */
export const describeError = (error: unknown) =>
  String(typeof error === 'object' && error && 'stack' in error ? error.stack : error);

/** An empty JavaScript world for a bundle, and what all stand-ins need to serve it. */
export const createRuntime = () => {
  const { context, realm } = createRealm();
  const faults: string[] = [];
  const calls: { target: string; method: string; args: unknown[] }[] = [];
  const timers = new Set<NodeJS.Timeout>();
  let isStopped = false;

  /** What the function throws becomes a fault. */
  const guard =
    <Args extends unknown[]>(run: (...args: Args) => unknown) =>
    (...args: Args) => {
      try {
        if (!isStopped) {
          run(...args);
        }
      } catch (error) {
        faults.push(`uncaught: ${describeError(error)}`);
      }
    };

  const later = (run: (...args: unknown[]) => unknown, delay = 0, ...args: unknown[]) => {
    const timer = setTimeout(() => {
      timers.delete(timer);
      guard(run)(...args);
    }, delay);
    timers.add(timer);
    return Number(timer);
  };

  const repeat = (run: () => unknown, delay: number) => {
    const timer = setInterval(guard(run), delay);
    timers.add(timer);
    return Number(timer);
  };

  /** Copies a value into the app's world, where `instanceof` knows only that world's classes. */
  const adopt = (value: unknown): unknown => {
    if (Array.isArray(value)) {
      return realm.Array.from(value, adopt);
    }
    if (value instanceof Date) {
      return new realm.Date(value.getTime());
    }
    return typeof value === 'object' && value
      ? realm.Object.fromEntries(Object.entries(value).map(([key, item]) => [key, adopt(item)]))
      : value;
  };

  /** Adds every method that is not spelled out: it is noted in `calls`, and gives `answer`. */
  const lenient = (
    target: string,
    known: object,
    answer: (method: string) => unknown = () => undefined,
  ) =>
    new Proxy(known, {
      get: (_, method) =>
        method in known || typeof method !== 'string' || !/^[a-z]/.test(method) || method === 'then'
          ? Reflect.get(known, method)
          : (...args: unknown[]) => {
              calls.push({ target, method, args });
              return answer(method);
            },
    });

  const stop = () => {
    isStopped = true;
    for (const timer of timers) {
      clearTimeout(timer);
    }
  };

  return { context, realm, faults, calls, guard, later, repeat, adopt, lenient, stop };
};

export type Runtime = ReturnType<typeof createRuntime>;
