import { clearTimeout, setTimeout } from 'node:timers';
import type {
  LiveCommentRecord,
  LiveGroupRecord,
  LiveReactionRecord,
  LiveViewActivity,
} from '@/api/records/live';
import { createStream, type Stream } from './stream';

type Group = LiveGroupRecord & { id: string; showIds: readonly string[] };

/** What belongs to a show besides its record. */
export type Stage = {
  stream: Stream;
  /** Newest first, like the reactions. */
  comments: LiveCommentRecord[];
  reactions: LiveReactionRecord[];
  /** The sockets in the show's room, the host's left out. */
  watchers: Set<string>;
  /** The customers, or a guest's sockets, that have ever come in. */
  visitors: Set<string>;
  /** The ids of the customers who were invited, and of those who want to hear of the start. */
  invited: Set<string>;
  waiting: Set<string>;
};

export const createLive = () => {
  const stages = new Map<string, Stage>();
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  const groups: Group[] = [];
  const activities: LiveViewActivity[] = [];
  let isClosed = false;

  return {
    groups,
    /** What the viewers' players reported. */
    activities,
    /** In milliseconds. Tests shorten them. */
    waits: {
      /** Without a segment for so long, the host counts as away. */
      hostSilence: 5000,
      /** From the end of a show to its recording. */
      transcoding: 4000,
    },
    stageOf(showId: string) {
      const stage = stages.get(showId) ?? {
        stream: createStream(`streams/${showId}`),
        comments: [],
        reactions: [],
        watchers: new Set(),
        visitors: new Set(),
        invited: new Set(),
        waiting: new Set(),
      };
      stages.set(showId, stage);
      return stage;
    },
    /** Each show waits for one thing at a time: this takes the place of what it waited for. */
    later(showId: string, milliseconds: number, run: () => void) {
      clearTimeout(timers.get(showId));
      if (!isClosed) {
        timers.set(showId, setTimeout(run, milliseconds));
      }
    },
    remove(showId: string) {
      clearTimeout(timers.get(showId));
      stages.delete(showId);
    },
    close() {
      isClosed = true;
      timers.forEach(clearTimeout);
    },
  };
};

export type Live = ReturnType<typeof createLive>;
