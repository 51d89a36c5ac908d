import { getFeed } from '@/api/endpoints/posts';
import { getIsResponseOk } from '@/api/responses';

/** Milliseconds without an answer after which it may well be lost. */
const PATIENCE = 10_000;

const wait = (ms: number) => new Promise<undefined>(done => setTimeout(() => done(undefined), ms));

let newest: ReturnType<typeof getFeed> | undefined;

/**
 * On a bad line some requests never get an answer, and the client gives one up only after a minute. The
 * customer has nothing else to look at, so this asks once more and takes the looks that come first: those
 * of a slow server may still be on their way. A newer request makes the second one pointless.
 */
export const fetchFeed = async (body: Parameters<typeof getFeed>[0]) => {
  const first = getFeed(body);
  newest = first;
  const isAnswered = await Promise.race([first.then(() => true), wait(PATIENCE)]);
  if (isAnswered || newest !== first) {
    return first;
  }
  const second = getFeed(body);
  const isLate = wait(PATIENCE);
  // A failure of one says nothing of the other. But the second may be lost too, and a new try is due.
  const outcome = first.then(async response => {
    const other = getIsResponseOk(response) ? undefined : await Promise.race([second, isLate]);
    return getIsResponseOk(other) ? other : response;
  });
  return Promise.race([
    outcome,
    second.then(response => (getIsResponseOk(response) ? response : outcome)),
  ]);
};
