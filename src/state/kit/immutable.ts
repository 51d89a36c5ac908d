import { type Fields, isRecord } from '@/utils/equality';

/**
 * Structural sharing: the new answer, with the previous one's objects wherever nothing changed, so
 * that selectors and components need not run again.
 */
export const setDataImmutable = <Data>(previous: unknown, next: Data): Data => {
  if (Object.is(previous, next)) {
    return next;
  }
  if (Array.isArray(previous) && Array.isArray(next)) {
    const shared = next.map((item, index) => setDataImmutable(previous[index], item));
    const isSame =
      previous.length === shared.length && shared.every((item, i) => Object.is(item, previous[i]));
    return (isSame ? previous : shared) as Data;
  }
  if (!isRecord(previous) || !isRecord(next)) {
    return next;
  }
  const shared: Fields = {};
  let isSame = Object.keys(previous).length === Object.keys(next).length;
  for (const key of Object.keys(next)) {
    shared[key] = setDataImmutable(previous[key], next[key]);
    isSame &&= Object.hasOwn(previous, key) && Object.is(shared[key], previous[key]);
  }
  return (isSame ? previous : shared) as Data;
};

/** Merges records into a table. A record, and the table, keep their identity if nothing changed. */
export const mergeMapsOfRecords = <Item extends object>(
  table: Readonly<Record<string, Item>> | null | undefined,
  incoming: Readonly<Record<string, Partial<Item>>> | undefined,
): Readonly<Record<string, Item>> => {
  const changed: Record<string, Item> = {};
  for (const id in incoming) {
    const old = table?.[id];
    const record = setDataImmutable(old, { ...old, ...incoming[id] } as Item);
    if (record !== old) {
      changed[id] = record;
    }
  }
  return table && Object.keys(changed).length === 0 ? table : { ...table, ...changed };
};
