import { liveViewStatistics as sendActivities } from '@/api/endpoints/live';
import type { LiveViewActivity } from '@/api/records/live';
import type { VideoProgress } from '../feed/video';
import {
  type Action,
  actionType,
  createFetchEpics,
  createFetchSlice,
  createLocalSlice,
  type ResultAction,
  stateActionType,
} from '../kit';

/** Tells the server how shows are watched. */
export const liveViewStatistics = createFetchSlice('liveViewStatistics', {
  createEpics: types => createFetchEpics({ types, endpoint: sendActivities, switchMap: true }),
});

type Report = {
  /** The show. */
  progressKey: string;
  /** Players outside a show's page have none, and are not counted. */
  viewSessionId?: string;
  type?: string;
  /** Seconds. */
  currentTime: number;
  data?: LiveViewActivity['data'];
};

type State = {
  activities: readonly LiveViewActivity[];
  /** The view sessions whose player waits for more of the video. */
  loading: Readonly<Record<string, boolean>>;
};

const initialState: State = { activities: [], loading: {} };

const note = (
  { activities }: State,
  event: LiveViewActivity['event'],
  { progressKey, viewSessionId, type, currentTime, data }: Report,
) =>
  viewSessionId
    ? {
        activities: [
          ...activities,
          {
            id: progressKey,
            sid: viewSessionId,
            type: type as LiveViewActivity['type'],
            event,
            ts: Date.now(),
            videoTs: currentTime * 1000,
            ...(data && { data }),
          },
        ],
      }
    : undefined;

const on = (event: LiveViewActivity['event']) => (state: State, report: Report) =>
  note(state, event, report);

const onLoading = (event: 'loadingStarted' | 'loadingEnded') => (state: State, report: Report) => {
  const noted = note(state, event, report);
  return (
    noted && {
      ...noted,
      loading: { ...state.loading, [`${report.viewSessionId}`]: event === 'loadingStarted' },
    }
  );
};

/** Players report each second; one report of each stretch of `progressInterval` seconds counts. */
const getIsProgress = (
  { activities, loading }: State,
  { viewSessionId, currentTime, progressInterval }: VideoProgress,
) =>
  !loading[`${viewSessionId}`] &&
  currentTime > 0 &&
  !!progressInterval &&
  currentTime % progressInterval < 1 &&
  Math.trunc(activities.at(-1)?.videoTs ?? -1) !== Math.trunc(currentTime * 1000);

/** What viewers of live shows did and the server has not been told of, oldest first. */
export const liveViewActivities = createLocalSlice('liveViewActivities', {
  initialState,
  persisted: {},
  actions: {
    setLoadingStarted: onLoading('loadingStarted'),
    setLoadingEnded: onLoading('loadingEnded'),
    setPaused: on('paused'),
    setResumed: on('resumed'),
    setResolution: on('resolutionChanged'),
    setJumped: on('jumped'),
    resetMeta: () => initialState,
  },
  reactions: {
    [stateActionType('video', 'setProgress')]: (state, { payload }: Action<VideoProgress>) =>
      payload && getIsProgress(state, payload) ? note(state, 'progress', payload) : undefined,
    [actionType('liveViewStatistics', 'setData')]: (
      { activities },
      { request }: ResultAction<unknown, { activities: readonly LiveViewActivity[] }>,
    ) => ({ activities: activities.slice(request.payload.activities.length), loading: {} }),
  },
  selectors: { selectActivities: ({ activities }) => activities },
});
