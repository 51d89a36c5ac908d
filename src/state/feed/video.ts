import { weakMapMemoize } from 'reselect';
import type { VideoView } from '@/api/records/posts';
import { createLocalSlice } from '../kit';

/** What a player reports about once a second. */
export type VideoProgress = {
  /** The post or the show that plays. */
  progressKey: string;
  /** Seconds, like the next field. */
  currentTime: number;
  seekableDuration: number;
  /** When this stretch of watching began: milliseconds since 1970. */
  viewTimestamp: number;
  viewSessionId?: string;
  type?: string;
  progressInterval?: number;
};

/** The last report of each stretch of watching, by its `viewTimestamp`. */
type Views = Readonly<Record<string, VideoProgress>>;
type Entry = Partial<VideoProgress> & { views: Views };
type State = { progress: Readonly<Record<string, Entry>> };

/** Half the time between two reports: how far the video has got since the last one, on average. */
const HALF_INTERVAL = 0.5;

const getPercentage = (time: number, duration: number) =>
  duration ? Math.trunc((time / duration) * 100) : 0;

const toRecords = weakMapMemoize((views: Views): VideoView[] =>
  Object.values(views).map(({ progressKey, currentTime, seekableDuration, viewTimestamp }) => ({
    id: progressKey,
    progress: Math.min(100, getPercentage(currentTime, seekableDuration)),
    progressInSec: currentTime,
    viewTimestamp,
  })),
);

const toAllRecords = weakMapMemoize((progress: State['progress']) =>
  Object.values(progress).flatMap(({ views }) => toRecords(views)),
);

const NO_VIEWS: Views = {};

const dropSent = (key: string, entry: Entry, sent: readonly VideoView[]): Entry => {
  const getIsSent = ({ viewTimestamp, currentTime }: VideoProgress) =>
    sent.some(
      view =>
        view.id === key &&
        view.viewTimestamp === viewTimestamp &&
        view.progressInSec === currentTime,
    );
  const left = Object.entries(entry.views).filter(([, view]) => !getIsSent(view));
  return { ...entry, views: Object.fromEntries(left) };
};

const selectPercentageProgress = ({ progress }: State, key: string) => {
  const { currentTime, seekableDuration } = progress[key] ?? {};
  return currentTime === undefined || !seekableDuration
    ? 0
    : getPercentage(currentTime + HALF_INTERVAL, seekableDuration);
};

/** How far each video has got, and the stretches watched that the server has not been told of. */
export const video = createLocalSlice('video', {
  initialState: { progress: {} } as State,
  actions: {
    setProgress: ({ progress }, report: VideoProgress) => {
      const entry = progress[report.progressKey];
      const views = { ...entry?.views, [report.viewTimestamp]: report };
      return { progress: { ...progress, [report.progressKey]: { ...entry, ...report, views } } };
    },
    resetViews: ({ progress }, key: string) => ({
      progress: { ...progress, [key]: { ...progress[key], views: NO_VIEWS } },
    }),
    /** Forgets the stretches that the server was told of, but not what was watched since. */
    resetAllViews: ({ progress }, sent: readonly VideoView[]) => ({
      progress: Object.fromEntries(
        Object.entries(progress).map(([key, entry]) => [key, dropSent(key, entry, sent)]),
      ),
    }),
  },
  selectors: {
    selectCurrentTime: ({ progress }, key: string) => progress[key]?.currentTime,
    selectHasCurrentTime: ({ progress }, key: string) => progress[key]?.currentTime !== undefined,
    selectPercentageProgress,
    /** How far the share button has lit up. */
    selectShareState: (state, key: string) => {
      const percentage = selectPercentageProgress(state, key);
      return percentage > 50 ? 2 : percentage > 25 ? 1 : 0;
    },
    selectViewsProgress: ({ progress }, key: string) => toRecords(progress[key]?.views ?? NO_VIEWS),
    selectAllProgresses: ({ progress }) => toAllRecords(progress),
  },
});
