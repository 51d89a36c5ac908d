import type { ReactNode } from 'react';

export type Section<Entry> = {
  title: string;
  data: readonly Entry[];
  isHidden: boolean;
  /** The same for an entry wherever a search moves it: its row keeps its state by this. */
  getKey: (entry: Entry) => string;
  renderFunction: (entry: Entry, index: number) => ReactNode;
};

export type Row = { key: string; draw: () => ReactNode };

/** A section as the list takes it, whatever its entries are. `name` keeps its keys apart. */
export const toListSection = <Entry>(
  name: string,
  { title, data, isHidden, getKey, renderFunction }: Section<Entry>,
) => {
  const seen = new Map<string, number>();
  const toRow = (entry: Entry, index: number): Row => {
    // A phone book may hold somebody twice.
    const key = getKey(entry);
    const repeats = seen.get(key) ?? 0;
    seen.set(key, repeats + 1);
    return { key: `${name} ${repeats} ${key}`, draw: () => renderFunction(entry, index) };
  };
  return { title, data: isHidden ? [] : data.map(toRow) };
};
