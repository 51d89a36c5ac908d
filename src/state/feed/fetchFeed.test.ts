/*
 * Checks when fetchFeed asks a second time and whose answer wins, by way of the store and a
 * scripted service. Times are in seconds of the app's clock, which runs faster by HASTE; a second
 * request is due after ten of them.
 */
import { aPost } from '~/service/builders/aPost';
import { hurry } from '~/test/hurry';
import { eventually, startApp } from '~/test/startApp';
import { feed } from './feed';

const HASTE = 20;
hurry(HASTE);

const FEED = 'POST /api/v5/feed';

/** In seconds of the app's clock. */
const pause = (seconds: number) => new Promise(done => setTimeout(done, 1000 * seconds));
/**
 * The service's delay is in real time, hence the division: 16 seconds become 800 ms. Each answer
 * serves one request, so the next request gets the next answer.
 */
const answerAfter = (seconds: number, id: string) => ({
  body: { data: [aPost({ _id: id })] },
  delay: (1000 * seconds) / HASTE,
  times: 1,
});

const start = async () => {
  const { store, service } = await startApp();
  return {
    service,
    ask: (sex: 'for-men' | 'for-women') =>
      store.dispatch(feed.creators.fetch({ data: { access: 'public', preference: { sex } } })),
    getItems: () => feed.selectors.selectItems(store.getState()),
  };
};

test('a request without an answer does not hold up the Feed', async () => {
  const { service, ask, getItems } = await start();
  service.answer(FEED, answerAfter(300, 'lost'));
  service.answer(FEED, answerAfter(1, 'a'));
  ask('for-men');
  // The second request leaves at 10 seconds and is answered at 11.
  await pause(20);
  expect(getItems()).toEqual(['a']);
  const [first, second, ...more] = service.bodiesOf(FEED);
  expect([second, more]).toEqual([first, []]);
});

test('a slow server is asked twice at most, and its first answer stays', async () => {
  const { service, ask, getItems } = await start();
  service.answer(FEED, answerAfter(16, 'a'));
  service.answer(FEED, answerAfter(16, 'b'));
  ask('for-men');
  await eventually(() => expect(getItems()).toEqual(['a']));
  // Outlasts the answer b, which is due at 26 seconds.
  await pause(30);
  expect(getItems()).toEqual(['a']);
  expect(service.requestsTo(FEED)).toHaveLength(2);
});

test.each([
  ['the second request is refused at once', { status: 429, times: 1 }, 'second'],
  ['the first one is refused', { status: 401, times: 1, delay: 12_000 / HASTE }, 'first'],
])('looks show though %s', async (_name, refusal, refused) => {
  const { service, ask, getItems } = await start();
  // If the first is refused, that happens at 12 seconds and the looks come at 14. Otherwise the
  // refusal comes at 10 and the looks at 16.
  const looks = answerAfter(refused === 'first' ? 4 : 16, 'a');
  for (const answer of refused === 'first' ? [refusal, looks] : [looks, refusal]) {
    service.answer(FEED, answer);
  }
  ask('for-men');
  await eventually(() => expect(getItems()).toEqual(['a']));
  expect(service.requestsTo(FEED)).toHaveLength(2);
});

test('nothing is asked again that a newer request has replaced', async () => {
  const { service, ask, getItems } = await start();
  service.answer(FEED, answerAfter(300, 'men'));
  service.answer(FEED, answerAfter(1, 'women'));
  ask('for-men');
  await pause(2);
  ask('for-women');
  // Covers the moment, 10 seconds after the first request, when it would have been repeated.
  await pause(20);
  expect(getItems()).toEqual(['women']);
  expect(service.requestsTo(FEED)).toHaveLength(2);
});
