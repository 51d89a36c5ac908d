// What the phones' engine can do, for the compiler; nothing imports this file. tsconfig.json stops
// at ES2022, since Hermes has later editions only in part. What it has of them is declared here.
// Lint keeps out the parts of `Intl` that it lacks.

type Predicate<T> = (value: T, index: number, array: readonly T[]) => unknown;

interface LaterArrayMethods<T> {
  findLast<S extends T>(predicate: (value: T, index: number) => value is S): S | undefined;
  findLast(predicate: Predicate<T>): T | undefined;
  findLastIndex(predicate: Predicate<T>): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...items: T[]): T[];
  with(index: number, value: T): T[];
}

declare global {
  interface Array<T> extends LaterArrayMethods<T> {}
  interface ReadonlyArray<T> extends LaterArrayMethods<T> {}
}

/** Stops compiling when a setting or a package's types let these in again. */
export type Lacking = [
  // @ts-expect-error Sort a copy: `[...list].sort()`.
  unknown[]['toSorted'],
  // @ts-expect-error
  typeof Object.groupBy,
  // @ts-expect-error
  typeof Array.fromAsync,
];
