/** Keys of list rows. The index serves only lists whose items have no id of their own. */
export const indexKeyExtractor = (_item: unknown, index: number) => String(index);
export const idKeyExtractor = <Id>(item: { readonly id: Id }) => item.id;
/** @public */
export const itemIdKeyExtractor = <Id>(item: { readonly itemId: Id }) => item.itemId;
/** @public */
export const stringIdentityKeyExtractor = (item: string | number) => JSON.stringify(item);

/** Turns lists of ids by group into the group of each id. An id in two groups gets the later one. */
export function ungroup<Group extends string>(
  groups: Readonly<Partial<Record<Group, readonly (string | number)[]>>>,
): Record<string, Group> {
  const entries = Object.entries(groups) as [Group, readonly (string | number)[] | undefined][];
  return Object.fromEntries(entries.flatMap(([group, ids = []]) => ids.map(id => [id, group])));
}

/**
 * Joins two lists, or two texts, where either may be missing: a page without its list adds nothing,
 * and an empty store starts from the page.
 */
export function concat<Item>(
  first: readonly Item[] | null | undefined,
  second: readonly Item[] | null | undefined,
): Item[];
export function concat(first: unknown, second: unknown): unknown[] | string;
export function concat(first: unknown, second: unknown): unknown[] | string {
  if (Array.isArray(first) || Array.isArray(second)) {
    return [...(Array.isArray(first) ? first : []), ...(Array.isArray(second) ? second : [])];
  }
  if (typeof first === 'string' || typeof second === 'string') {
    return (typeof first === 'string' ? first : '') + (typeof second === 'string' ? second : '');
  }
  return [];
}

/** Of the items that share a key, the first one stays. */
export const uniqueBy = <Item>(items: readonly Item[], getKey: (item: Item) => unknown) => {
  const seen = new Set<unknown>();
  return items.filter(item => {
    const key = getKey(item);
    return !seen.has(key) && seen.add(key);
  });
};
