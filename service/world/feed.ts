import type { FeedBody } from '@/api/records/post';
import type { LookRecord } from '../builders/aPost';

const FEED_PAGE_SIZE = 10;

/**
 * What each device was shown, so that the feed goes on where it stopped and never ends: a look
 * comes again after half of the others. Looks that fit into one page come once.
 */
export const createFeed = () => {
  const shownTo = new Map<string, Map<string, number>>();
  let counter = 0;

  return {
    nextPage(
      device: string,
      looks: readonly LookRecord[],
      { excludeIds = [], includeIds = [] }: Partial<FeedBody>,
    ) {
      const shown = shownTo.get(device) ?? new Map<string, number>();
      shownTo.set(device, shown);
      const lastShown = [...shown.keys()].at(-1);
      // Asking for more excludes all that waits on the phone, to the last one.
      const isMore = lastShown !== undefined && excludeIds.includes(lastShown);
      const turnOf = ({ _id }: LookRecord) => shown.get(_id) ?? 0;
      const rest = looks.length > FEED_PAGE_SIZE ? looks.length / 2 : Number.POSITIVE_INFINITY;
      const isRested = (look: LookRecord) => turnOf(look) === 0 || counter - turnOf(look) >= rest;

      const page = looks
        .filter(({ _id }) => !excludeIds.includes(_id))
        .filter(look => !isMore || isRested(look))
        .sort(
          (a, b) =>
            Number(includeIds.includes(b._id)) - Number(includeIds.includes(a._id)) ||
            turnOf(a) - turnOf(b),
        )
        .slice(0, FEED_PAGE_SIZE);
      for (const { _id } of page) {
        counter += 1;
        shown.delete(_id);
        shown.set(_id, counter);
      }
      return page;
    },
  };
};

export type Feed = ReturnType<typeof createFeed>;
