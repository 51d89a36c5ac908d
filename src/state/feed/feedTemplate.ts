/*
 * Remembers the posts of each curated feed and the ids that the guest has left behind, and tells
 * from the two whether that feed has been seen. Pages arrive through the feed slice's own actions,
 * while setExcludeId adds one post at a time. A page without a template hash makes the intro feeds
 * count as seen.
 */
import { weakMapMemoize } from 'reselect';
import { actionType, createLocalSlice, type ResultAction } from '../kit';
import { TEMPLATE_HASH_BY_PREFERENCE } from './constants';
import type { FeedPage } from './feed';

type Entry = { items?: readonly string[]; excludeIds?: readonly string[] };

/** By template hash. One that is known but was never read holds null, which differs from absent. */
type State = Readonly<Record<string, Entry | null>>;

const INTRO_HASHES = Object.values(TEMPLATE_HASH_BY_PREFERENCE);
/**
 * The intro hashes share one entry object, so an entry has to be replaced, not changed in place.
 */
const fillIntros = (entry: Entry | null): State =>
  Object.fromEntries(INTRO_HASHES.map(hash => [hash, entry]));

type PageAction = ResultAction<FeedPage>;

const NONE: readonly string[] = [];
const join = weakMapMemoize((first: readonly string[], second: readonly string[]) => [
  ...new Set([...first, ...second]),
]);

/**
 * Posts left behind in the unisex intro count for the other feeds too.
 */
const getExcludeIds = (state: State, hash: string) =>
  join(
    state[TEMPLATE_HASH_BY_PREFERENCE.unisex]?.excludeIds ?? NONE,
    state[hash]?.excludeIds ?? NONE,
  );

/** The curated feeds that a guest has been shown, and which of their posts are behind the guest. */
export const feedTemplate = createLocalSlice('feedTemplate', {
  initialState: fillIntros(null),
  persisted: {},
  actions: {
    setExcludeId: (state, { templateHash, id }: { templateHash: string; id: string }) => {
      // Undefined means an unknown hash, which is ignored; null is a known one and gets an entry
      // without items.
      const entry = state[templateHash];
      return entry === undefined
        ? undefined
        : {
            [templateHash]: {
              ...entry,
              excludeIds: [...new Set([...(entry?.excludeIds ?? []), id])],
            },
          };
    },
  },
  reactions: {
    [actionType('feed', 'setData')]: (state, { payload }: PageAction) => {
      const { templateHash, data } = payload.data;
      if (!templateHash) {
        return fillIntros({ items: [], excludeIds: [] });
      }
      // A known hash keeps its entry, so a repeated first page does not lose the excluded ids.
      return templateHash in state
        ? undefined
        : { [templateHash]: { items: data ?? [], excludeIds: [] } };
    },
    [actionType('feed', 'setMoreData')]: (state, { payload }: PageAction) => {
      const { templateHash, data } = payload.data;
      if (!templateHash) {
        return fillIntros({ items: [], excludeIds: [] });
      }
      // The list grows while its excluded ids start over from none.
      return templateHash in state
        ? {
            [templateHash]: {
              items: [...(state[templateHash]?.items ?? []), ...(data ?? [])],
              excludeIds: [],
            },
          }
        : undefined;
    },
  },
  selectors: {
    selectExcludeIds: getExcludeIds,
    selectSeen: (state, hash: string) => {
      const entry = state[hash];
      if (!entry) {
        return false;
      }
      const excluded = getExcludeIds(state, hash);
      // With no items this is true at once.
      return (entry.items ?? []).every(id => excluded.includes(id));
    },
  },
});
