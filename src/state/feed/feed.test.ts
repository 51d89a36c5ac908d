/*
 * Runs the public feed, the curated feeds, the voter lists and the video progress on a store, and
 * pins how their slices react to one another. Tests that need no network build the store from
 * allSlices and hand it ready-made feed actions, so a change in the shape of those actions has to
 * be made here too. Tests that fetch start the app with a scripted service and wait for its
 * answers. Each test makes its own store, so none depends on what another left behind.
 */
import { allSlices } from '@/state/allSlices';
import { aPost } from '~/service/builders/aPost';
import { memoryStorage } from '~/test/memoryStorage';
import { eventually, startApp } from '~/test/startApp';
import { createAppStore } from '../store';
import { feed } from './feed';
import { feedbackVotes } from './feedbackVotes';
import { feedTemplate } from './feedTemplate';
import { swiper } from './swiper';
import { video } from './video';
import { vote } from './vote';

const { selectItems, selectActiveItem, selectUnvotedItems } = feed.selectors;

/**
 * Stands for a finished first page. The groupKey has to be 'public', the group that the feed's
 * list selectors read.
 */
const page = (data: string[], fields = {}) => ({
  type: feed.types.SET_DATA,
  payload: { data: { data, ...fields }, groupKey: 'public' },
});
const more = (data: string[], fields = {}) => ({
  ...page(data, fields),
  type: feed.types.SET_MORE_DATA,
  request: { payload: {} },
});

const createStore = () => createAppStore({ slices: allSlices, storage: memoryStorage() });

test('a look voted on elsewhere does not come up again, and the shown one stays', () => {
  const { dispatch, getState } = createStore();
  // The same post stands at indexes 1 and 3, and the deck is put on the first of them.
  dispatch(page(['a', 'p', 'b', 'p']));
  dispatch(swiper.creators.setPosition(1));
  const cast = { id: 'p', direction: 'right', feedPosition: 1 } as const;
  // A vote from the feed itself takes nothing out of its list.
  dispatch(vote.creators.vote({ ...cast, access: 'public' }));
  expect(selectItems(getState())).toEqual(['a', 'p', 'b', 'p']);
  // From another deck, only the p at index 3 goes, as it lies past feedPosition 1. Without the one
  // at index 1 the deck would suddenly show b.
  dispatch(vote.creators.vote({ ...cast, access: 'userProfile' }));
  expect(selectItems(getState())).toEqual(['a', 'p', 'b']);
  expect(selectActiveItem(getState())).toBe('p');
  expect(selectUnvotedItems(getState())).toEqual(['a', 'p', 'b']);
});

test('a curated feed counts as seen once its posts are behind the guest', () => {
  const { dispatch, getState } = createStore();
  const getIsSeen = (hash: string) => feedTemplate.selectors.selectSeen(getState(), hash);
  const leave = (templateHash: string, id: string) =>
    dispatch(feedTemplate.creators.setExcludeId({ templateHash, id }));

  // The intro feeds are known from the start: their first page is not kept.
  dispatch(page(['a', 'b'], { templateHash: 'introFeedMen' }));
  expect(getIsSeen('introFeedMen')).toBe(false);
  // This entry has no items to compare with, so a single excluded post is enough for it to count
  // as seen.
  leave('introFeedMen', 'a');
  expect(getIsSeen('introFeedMen')).toBe(true);

  dispatch(page(['a', 'b'], { templateHash: 'summer' }));
  leave('summer', 'a');
  expect(getIsSeen('summer')).toBe(false);
  leave('summer', 'b');
  expect(getIsSeen('summer')).toBe(true);
  // The list is now a, b and c, and the excluded ids are empty again.
  dispatch(more(['c'], { templateHash: 'summer' }));
  expect(getIsSeen('summer')).toBe(false);

  expect(getIsSeen('introFeedUnisex')).toBe(false);
  // A page without a template hash gives the intro feeds empty lists, which count as seen.
  dispatch(page(['x']));
  expect(getIsSeen('introFeedUnisex')).toBe(true);
});

test('a feed that says nothing new keeps its list and its posts', async () => {
  const { store, service } = await startApp();
  const data = [aPost({ _id: 'a' }), aPost({ _id: 'b' })];
  service.answer('POST /api/v5/feed', { data, id: 'f' });
  const fetch = () =>
    new Promise<void>(resolve => {
      // Resolves one task after onSuccess, so that whatever still runs in the same turn is done
      // before the state is read.
      const onSuccess = () => setTimeout(resolve);
      store.dispatch(feed.creators.fetch({ data: { access: 'public' }, onSuccess }));
    });
  await fetch();
  const read = () => [selectItems(store.getState()), store.getState()['@api/post']];
  const before = read();
  expect(before[0]).toEqual(['a', 'b']);
  await fetch();
  const [items, posts] = read();
  // Identity matters here, not equality: a new array with the same ids would make selectors that
  // memoize by reference compute again.
  expect(items).toBe(before[0]);
  expect(posts).toBe(before[1]);
});

test('of two kinds of voters the one asked for last shows, however slow the other is', async () => {
  const { store, service } = await startApp();
  // The one voter's id is the kind asked for, so the list itself tells which answer it holds.
  service.answer('GET /api/v1/post/users', ({ query }: { query: { type?: unknown } }) => ({
    body: { data: [{ _id: `${query.type}` }], isLast: true },
    delay: query.type === 'recommended' ? 60 : 0,
  }));
  const postIds = ['a', 'b'];
  const slow = new Promise(onOutcome =>
    store.dispatch(
      feedbackVotes.creators.fetch({ data: { type: 'recommended', postIds }, onOutcome }),
    ),
  );
  store.dispatch(feedbackVotes.creators.fetch({ data: { type: 'disapproved', postIds } }));
  const read = () => feedbackVotes.selectors.selectUniqItems(store.getState(), 'a', 'b');
  await eventually(() => expect(read()).toEqual(['disapproved']));
  // Waits out the slow answer; without this the test would end before that answer could overwrite
  // anything.
  await slow;
  expect(read()).toEqual(['disapproved']);
  expect(feedbackVotes.selectors.selectIsLoading(store.getState(), 'a', 'b')).toBe(false);
});

test('each stretch of a video is kept once, up to where it got', () => {
  const { dispatch, getState } = createStore();
  const report = (currentTime: number, viewTimestamp: number, progressKey = 'a') =>
    dispatch(
      video.creators.setProgress({
        progressKey,
        currentTime,
        viewTimestamp,
        seekableDuration: 10,
      }),
    );
  const { selectViewsProgress, selectPercentageProgress, selectShareState } = video.selectors;
  // Reports with one viewTimestamp belong to one stretch: 1 and then 3 of 10 seconds leave a
  // single entry at 30 percent. Timestamp 200 opens the next.
  report(1, 100);
  report(3, 100);
  report(10, 200);
  const views = selectViewsProgress(getState(), 'a');
  expect(views).toEqual([
    { id: 'a', progress: 30, progressInSec: 3, viewTimestamp: 100 },
    { id: 'a', progress: 100, progressInSec: 10, viewTimestamp: 200 },
  ]);
  // Half a second is added where the customer sees it, and there it may pass the end.
  expect(selectPercentageProgress(getState(), 'a')).toBe(105);
  report(2.1, 300, 'b');
  expect(selectViewsProgress(getState(), 'a')).toBe(views);
  expect(selectShareState(getState(), 'b')).toBe(1);

  // Only the stretches go; the position in the video stays at 10 seconds.
  dispatch(video.creators.resetViews('a'));
  expect(selectViewsProgress(getState(), 'a')).toEqual([]);
  expect(video.selectors.selectCurrentTime(getState(), 'a')).toBe(10);

  // Taken while a has no stretches, so it holds just b at 2.1 seconds.
  const sent = video.selectors.selectAllProgresses(getState());
  report(4, 300, 'b');
  report(1, 400);
  // Since then b has moved on to 4 seconds within the same stretch and a has begun a new one, so
  // neither may be cleared.
  dispatch(video.creators.resetAllViews(sent));
  // What was watched while the request ran is still to be sent.
  expect(video.selectors.selectAllProgresses(getState())).toMatchObject([
    { id: 'a', progressInSec: 1 },
    { id: 'b', progressInSec: 4 },
  ]);
});
