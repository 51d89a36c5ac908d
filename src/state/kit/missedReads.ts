import { type ApiResponse, getIsUnanswered } from '@/api/responses';
import { isEquals } from '@/utils/equality';
import { SIGN_OUT } from './actionTypes';
import {
  CONNECTION_CHANGED,
  getIsReplayed,
  markReplayed,
  SIGN_OF_LIFE,
  unlessReplayed,
} from './network';
import type { Action, AppState, Epic, EpicStore } from './types';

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

/** A page of newer items goes in front, wherever the list ends. */
const getGoesInFront = ({ payload, meta }: Action) => {
  const { data } = Object(payload);
  return [Object(data), Object(meta)].some(({ first, backward }) => first || backward);
};

type Options<Request> = {
  /** Action types after which nobody wants what was asked for before. */
  endedBy: readonly string[];
  getGroupKey?: (data: Request) => unknown;
  /** For first pages: the type of the action that asks for a further one. */
  fetchMore?: string;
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
  /** What each list was asked for with. */
  const questions = new Map<unknown, unknown>();
  /** Lists with further pages. */
  const longLists = new Set<unknown>();
  const getData = (action: Action | undefined) => (action?.payload as { data: Request })?.data;
  const getKey = (action: Action) => getGroupKey(getData(action));
  /** The same first page would cut a long list short under whoever reads it. Another search replaces it. */
  const getCutsShort = (key: unknown, action: Action | undefined) =>
    longLists.has(key) && (!questions.has(key) || isEquals(questions.get(key), getData(action)));
  const forget = () => {
    latest.clear();
    questions.clear();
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
    { type: SIGN_OF_LIFE, run: (_, store) => askAgain(store) },
    ...[SIGN_OUT, ...endedBy].map(type => ({ type, run: unlessReplayed(forget) })),
  ];
  if (lists) {
    epics.push({ type: lists.firstPage, run: (_, store) => askAgain(store) });
  }
  if (fetchMore) {
    epics.push({
      type: fetchMore,
      run: action => {
        const key = getKey(action);
        longLists.add(key);
        if (getCutsShort(key, latest.get(key)?.action)) {
          latest.delete(key);
        }
      },
    });
  }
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
            questions.set(key, getData(action));
          }
          own.isMissed =
            replays < MAX_REPLAYS &&
            !getCutsShort(key, action) &&
            !!response?.config?.isRead &&
            // The server itself may have trouble with one endpoint: such a request is not made again.
            getIsUnanswered(response);
          if (!own.isMissed) {
            latest.delete(key);
          }
          return own.isMissed;
        },
        /** False for a further page whose list has been replaced meanwhile: it would leave a gap. */
        getFits: (now: AppState) =>
          getGoesInFront(action) || own.end === undefined || lists?.selectEnd(now, key) === own.end,
        /** Whether a newer request of the group runs, or waits for a connection. */
        getHasNewer: () => latest.has(key) && latest.get(key) !== own,
      };
    },
  };
};
