import type { FeedBody } from '@/api/records/posts';
import type { LookRecord } from '../builders/aPost';

const FEED_PAGE_SIZE = 10;

/**
 * What each device was shown, so that the feed goes on where it stopped and never ends: a look
 * comes again after half of the others. Looks that fit into one page come once.
 */
export const createFeed = () => {
  /** By device, the turn at which it last got each look, the latest at the end. */
  const shownTo = new Map<string, Map<string, number>>();
  const getShown = (device: string) => {
    const shown = shownTo.get(device) ?? new Map<string, number>();
    shownTo.set(device, shown);
    return shown;
  };
  const getLatest = (shown: ReadonlyMap<string, number>) => [...shown].at(-1) ?? ['', 0];

  const markShown = (device: string, page: readonly LookRecord[]) => {
    const shown = getShown(device);
    let [, turn] = getLatest(shown);
    for (const { _id } of page) {
      turn += 1;
      shown.delete(_id);
      shown.set(_id, turn);
    }
  };

  return {
    markShown,
    nextPage(
      device: string,
      looks: readonly LookRecord[],
      { excludeIds = [], includeIds = [] }: Partial<FeedBody>,
    ) {
      const shown = getShown(device);
      const [lastShown, lastTurn] = getLatest(shown);
      // A request for more excludes every look that the phone still has to show.
      const isMore = excludeIds.includes(lastShown);
      const rest = looks.length > FEED_PAGE_SIZE ? looks.length / 2 : Number.POSITIVE_INFINITY;
      const turnOf = ({ _id }: LookRecord) => shown.get(_id) ?? 0;
      const isRested = (look: LookRecord) => turnOf(look) === 0 || lastTurn - turnOf(look) >= rest;
      const isAskedFor = ({ _id }: LookRecord) => includeIds.includes(_id);

      const page = looks
        .filter(({ _id }) => !excludeIds.includes(_id))
        .filter(look => !isMore || isRested(look))
        .sort((a, b) => Number(isAskedFor(b)) - Number(isAskedFor(a)) || turnOf(a) - turnOf(b))
        .slice(0, FEED_PAGE_SIZE);
      markShown(device, page);
      return page;
    },
  };
};

export type Feed = ReturnType<typeof createFeed>;
