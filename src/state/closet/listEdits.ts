import type { Line } from './reactions';

// Edits of a stored list of sizes, in which an id stands once at most.

export type ListState = { data?: { data: string[] } | null };

export const getIds = ({ data }: ListState) => data?.data ?? [];

const setIds = ({ data }: ListState, ids: string[]): ListState => ({
  data: { ...data, data: ids },
});

/** Also moves to the front those that are listed already. */
export const putAllFirst = (state: ListState, ids: readonly string[]) =>
  setIds(state, [...new Set([...ids, ...getIds(state)])]);

export const removeAll = (state: ListState, ids: readonly string[]): ListState => {
  const left = getIds(state).filter(id => !ids.includes(id));
  return left.length === getIds(state).length ? state : setIds(state, left);
};

export const putFirst = (state: ListState, { productId }: Line) => putAllFirst(state, [productId]);

/** One that is listed already stays where it is. */
export const putLast = (state: ListState, { productId }: Line) =>
  getIds(state).includes(productId) ? state : setIds(state, [...getIds(state), productId]);

export const remove = (state: ListState, { productId }: Line) => removeAll(state, [productId]);
