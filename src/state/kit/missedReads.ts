import { type ApiResponse, CONNECTION_ERRORS } from '@/api/responses';
import { SIGN_OUT } from './actionTypes';
import {
  CONNECTION_CHANGED,
  getIsReplayed,
  markReplayed,
  SIGN_OF_LIFE,
  unlessReplayed,
} from './network';
import type { Action, AppState, Epic, EpicStore } from './types';

/** The server itself may have trouble with one endpoint: such a request is not made again. */
const UNANSWERED: readonly unknown[] = [...CONNECTION_ERRORS, 'TIMEOUT_ERROR'];

/**
 * So that an endpoint which never answers is not asked for ever, while all others do. `NetworkProvider`
 * leaves up to a minute between them: a customer in a train may need that many.
 */
const MAX_REPLAYS = 20;

/** Who has opened fifty threads in a tunnel needs the last ones, and the server no fifty requests. */
const MAX_GROUPS = 20;

type Read = { action: Action; replays: number; isMissed: boolean; end: unknown };

/** What further pages depend on. */
export type Lists = {
  /** Where a list ends. The page that was to follow there fits no other end. */
  selectEnd: (state: AppState, groupKey: unknown) => unknown;
  /** While a list is being read, nobody knows where it will end. */
  selectIsLoading: (state: AppState, groupKey: unknown) => boolean;
  /** The type of the action that brings a first page: a further one may have waited for that. */
  firstPage: string;
};

type Options<Request> = {
  /** Action types after which nobody wants what was asked for before. */
  endedBy: readonly string[];
  getGroupKey?: (data: Request) => unknown;
  /** For first pages: the type of the action that asks for a further one. */
  fetchMore?: string | undefined;
  /** For further pages. */
  lists?: Lists;
};

/**
 * Remembers what a slice could not read for lack of a connection, and asks for it again when there is
 * one: the screen that shows it would wait for ever. Of each group only the latest request counts.
 */
export const createMissedReads = <Request>({
  endedBy,
  getGroupKey = () => undefined,
  fetchMore,
  lists,
}: Options<Request>) => {
  const latest = new Map<unknown, Read>();
  /** Lists with further pages. A new first page would cut them short under whoever reads them. */
  const longLists = new Set<unknown>();
  const getKey = ({ payload }: Action) => getGroupKey((payload as { data: Request })?.data);
  const forget = () => {
    latest.clear();
    longLists.clear();
  };
  const askAgain = ({ dispatch, getState }: EpicStore) => {
    const missed = [...latest].filter(([, { isMissed }]) => isMissed);
    for (const [key] of missed.slice(0, -MAX_GROUPS)) {
      latest.delete(key);
    }
    for (const [key, { action, end }] of missed.slice(-MAX_GROUPS)) {
      if (lists?.selectEnd(getState(), key) !== end) {
        latest.delete(key);
      } else if (!lists?.selectIsLoading(getState(), key)) {
        dispatch(markReplayed(action));
      }
    }
  };
  const epics: Epic[] = [
    { type: CONNECTION_CHANGED, run: ({ payload }, store) => payload && askAgain(store) },
    ...[SIGN_OF_LIFE, lists?.firstPage ?? []].flat().map(type => ({
      type,
      run: (_: Action, store: EpicStore) => askAgain(store),
    })),
    ...[fetchMore ?? []].flat().map(type => ({
      type,
      run: (action: Action) => {
        latest.delete(getKey(action));
        longLists.add(getKey(action));
      },
    })),
    ...[SIGN_OUT, ...endedBy].map(type => ({ type, run: unlessReplayed(forget) })),
  ];
  return {
    epics,
    begin: (action: Action, state: AppState) => {
      const key = getKey(action);
      const replays = getIsReplayed(action) ? (latest.get(key)?.replays ?? 0) + 1 : 0;
      const own: Read = { action, replays, isMissed: false, end: lists?.selectEnd(state, key) };
      // Behind the others: the map is in the order of the requests.
      latest.delete(key);
      latest.set(key, own);
      return {
        /** Takes the final response, if any, and tells whether the read was missed. */
        finish: (response?: ApiResponse<unknown>) => {
          if (latest.get(key) !== own) {
            return false;
          }
          if (response?.ok) {
            longLists.delete(key);
          }
          own.isMissed =
            replays < MAX_REPLAYS &&
            !longLists.has(key) &&
            !!response?.config?.isRead &&
            UNANSWERED.includes(response.problem);
          if (!own.isMissed) {
            latest.delete(key);
          }
          return own.isMissed;
        },
        /** False for a page that was asked for again, once its list has been replaced: it would leave a gap. */
        getFits: (now: AppState) => replays === 0 || lists?.selectEnd(now, key) === own.end,
      };
    },
  };
};
