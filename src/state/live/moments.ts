import type { Page } from '@/api/records/common';
import { uniqueBy } from '@/utils/lists';
import type { Handlers, ResultAction } from '../kit';

/** A comment or a reaction: something that happened at a moment of a show. */
type Moment = { id: string; videoTimestamp?: number };

type Moments<Item> = {
  /** Newest first, each id once. */
  list: readonly Item[];
  /** The server has no older ones. */
  isLast?: boolean;
};

/** By show. */
export type MomentsState<Item> = Readonly<Record<string, Moments<Item> | undefined>>;

type PageAction<Item> = ResultAction<Page<Item> | null | undefined>;

const getId = ({ id }: Moment) => id;

/** Keeps the pages that a request slice fetches as one list a show. `read` drops what is unusable. */
export const createPageReactions = <Item extends Moment>(
  types: { SET_DATA: string; SET_MORE_DATA: string },
  read: (item: Item) => Item | undefined,
): Handlers<MomentsState<Item>> => {
  const readPage = (page: Page<Item> | null | undefined) =>
    uniqueBy(Array.isArray(page?.data) ? page.data.flatMap(item => read(item) ?? []) : [], getId);
  return {
    [types.SET_DATA]: (_, { payload: { data, groupKey } }: PageAction<Item>) => ({
      [String(groupKey)]: { list: readPage(data), isLast: data?.isLast },
    }),
    [types.SET_MORE_DATA]: (state, { payload: { data, groupKey }, meta }: PageAction<Item>) => {
      const liveId = String(groupKey);
      const old = state[liveId]?.list ?? [];
      const known = new Set(old.map(getId));
      const added = readPage(data).filter(({ id }) => !known.has(id));
      // "Backward" pages hold newer ones.
      const joined = meta.backward ? [...added, ...old] : [...old, ...added];
      return { [liveId]: { list: added.length > 0 ? joined : old, isLast: data?.isLast } };
    },
  };
};

export const forgetShow = (liveId: string | undefined) =>
  liveId ? { [liveId]: undefined } : undefined;

/** Where the newest moment at or before a time stands in a list, or -1. */
export const findMomentAt = (list: readonly Moment[], time: number) =>
  list.findIndex(({ videoTimestamp }) => videoTimestamp !== undefined && videoTimestamp <= time);
