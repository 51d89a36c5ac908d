/** The same seed gives the same draws. */
export const createRandom = (seed: number) => {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const upTo = (most: number) => Math.floor(next() * (most + 1));
  return {
    /** A whole number from 0 to `most`. */
    upTo,
    happens: (probability: number) => next() < probability,
    pick: <Item>(items: readonly Item[]): Item => items[upTo(items.length - 1)] as Item,
    /** One of the names, each as often as its number says. */
    weigh: <Name extends string>(weights: Readonly<Record<Name, number>>) => {
      const names = (Object.keys(weights) as Name[]).flatMap(name =>
        Array<Name>(weights[name]).fill(name),
      );
      return names[upTo(names.length - 1)] as Name;
    },
  };
};

export type Random = ReturnType<typeof createRandom>;
