import { type ApiResponse, CONNECTION_ERRORS } from '@/api/responses';
import { CONNECTION_CHANGED, getIsReplayed, markReplayed } from './network';
import type { Action, Epic, EpicStore } from './types';

/** The server itself may have trouble with one endpoint: such a request is not made again. */
const UNANSWERED: readonly unknown[] = [...CONNECTION_ERRORS, 'TIMEOUT_ERROR'];

/** Whether a stored error only says that nobody answered: what was asked for may well exist. */
export const getIsUnanswered = (error: unknown) => UNANSWERED.includes(error);

/** So that an endpoint which never answers is not asked for ever, while all others do. */
const MAX_REPLAYS = 5;

/** The searches of the Shop are sent by POST, but only read. */
const getIsRead = ({ method, url = '' }: NonNullable<ApiResponse<unknown>['config']>) =>
  method === 'GET' || url.includes('/discover/');

type Read = { action: Action; session: AbortSignal; replays: number; isMissed: boolean };

/**
 * Remembers what a slice could not read for lack of a connection, and asks for it again when there is
 * one: the screen that shows it would wait for ever. Of each group only the latest request counts, and
 * none from before an action of the types in `endedBy`, such as a reset of the slice.
 */
export const createMissedReads = (endedBy: readonly string[]) => {
  const latest = new Map<unknown, Read>();
  const epics: Epic[] = [
    {
      type: CONNECTION_CHANGED,
      run: ({ payload: isConnected }, { dispatch }) => {
        for (const { action, session, isMissed } of isConnected ? [...latest.values()] : []) {
          if (isMissed && !session.aborted) {
            dispatch(markReplayed(action));
          }
        }
      },
    },
    ...endedBy.map(type => ({ type, run: () => latest.clear() })),
  ];
  return {
    epics,
    /** Gives a function that takes the final response, if any. */
    begin: (action: Action, groupKey: unknown, { getSession }: EpicStore) => {
      const replays = getIsReplayed(action) ? (latest.get(groupKey)?.replays ?? 0) + 1 : 0;
      const own: Read = { action, session: getSession(), replays, isMissed: false };
      latest.set(groupKey, own);
      return (response?: ApiResponse<unknown>) => {
        own.isMissed =
          latest.get(groupKey) === own &&
          replays < MAX_REPLAYS &&
          !!response?.config &&
          getIsRead(response.config) &&
          getIsUnanswered(response.problem);
        if (!own.isMissed && latest.get(groupKey) === own) {
          latest.delete(groupKey);
        }
      };
    },
  };
};
