type Fields = Record<string, unknown>;

/** Deep equality of two values. */
export const isEquals = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) {
    return true;
  }
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) {
    return false;
  }
  if (Array.isArray(a) || Array.isArray(b)) {
    return (
      Array.isArray(a) &&
      Array.isArray(b) &&
      a.length === b.length &&
      a.every((item, index) => isEquals(item, b[index]))
    );
  }
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(key => Object.hasOwn(b, key) && isEquals((a as Fields)[key], (b as Fields)[key]))
  );
};

/**
 * The new answer, but with the previous answer's objects wherever nothing in them changed, so that
 * what depends on them is not computed or drawn again.
 */
export const setDataImmutable = <Data>(previous: unknown, next: Data): Data => {
  if (Object.is(previous, next) || typeof previous !== 'object' || typeof next !== 'object') {
    return next;
  }
  if (!previous || !next || Array.isArray(previous) !== Array.isArray(next)) {
    return next;
  }
  if (Array.isArray(next)) {
    const old = previous as unknown[];
    const shared = next.map((item, index) => setDataImmutable(old[index], item));
    const isSame =
      old.length === shared.length && shared.every((item, i) => Object.is(item, old[i]));
    return (isSame ? old : shared) as Data;
  }
  const old = previous as Fields;
  const shared: Fields = {};
  let isSame = true;
  for (const key of Object.keys(next)) {
    shared[key] = setDataImmutable(old[key], (next as Fields)[key]);
    isSame &&= Object.hasOwn(old, key) && Object.is(shared[key], old[key]);
  }
  return (isSame && Object.keys(old).length === Object.keys(shared).length ? old : shared) as Data;
};

/** Lays records over a table's. A record, and the table, stay the same objects if nothing changed. */
export const mergeMapsOfRecords = <Item extends object>(
  table: Readonly<Record<string, Item>> | undefined,
  incoming: Readonly<Record<string, Partial<Item>>> | undefined,
): Record<string, Item> => {
  let merged: Record<string, Item> | undefined;
  for (const id in incoming) {
    const old = table?.[id] as Fields | undefined;
    const next = incoming[id] as Fields;
    let record: Fields | undefined = old ? undefined : { ...next };
    for (const field in next) {
      const value = setDataImmutable(old?.[field], next[field]);
      if (old && (!Object.is(value, old[field]) || !Object.hasOwn(old, field))) {
        record ??= { ...old };
        record[field] = value;
      }
    }
    if (record) {
      merged ??= { ...table };
      merged[id] = record as Item;
    }
  }
  return merged ?? (table as Record<string, Item> | undefined) ?? {};
};
