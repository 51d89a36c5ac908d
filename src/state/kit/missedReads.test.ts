import { api } from '@/api/client';
import { page } from '@/api/records/common';
import { text } from '@/api/shape';
import { aCustomer } from '~/service/builders/aCustomer';
import type { ServiceRequest } from '~/service/http/request';
import { hurry } from '~/test/hurry';
import { memoryStorage } from '~/test/memoryStorage';
import { eventually, startApp } from '~/test/startApp';
import { followersToFollow } from '../social/followRequests';
import { createAppStore } from '../store';
import { createFetchEpics, createFetchSlice } from '.';
import { connectionChanged } from './network';

hurry(20);

const LETTERS = 'GET /letters';

/** A list whose second page, "b", has found no connection. */
const missPage = async () => {
  const { service } = await startApp();
  const letters = createFetchSlice('letters', {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint: (query: { last?: string }) => api.expecting(page(text)).get('/letters', query),
        fetchMore: true,
      }),
  });
  const store = createAppStore({ slices: [letters], storage: memoryStorage() });
  const { fetch, fetchMore } = letters.creators;
  const ask = (creator: typeof fetch, data: { last?: string }) =>
    new Promise(onOutcome => store.dispatch(creator({ data, onOutcome })));
  service.answer(LETTERS, { data: ['a'] });
  await ask(fetch, {});
  service.answer(LETTERS, { connection: 'lost' });
  await ask(fetchMore, { last: 'a' });

  return {
    getItems: () => letters.selectors.selectData(store.getState())?.data,
    askFirst: () => ask(fetch, {}),
    askFurther: (last: string) => ask(fetchMore, { last }),
    /** Each answer can be late. */
    reconnect: (answers: { first: () => unknown; further: (last: unknown) => unknown }) => {
      service.answer(LETTERS, ({ query }: ServiceRequest) =>
        query.last ? answers.further(query.last) : answers.first(),
      );
      store.dispatch(connectionChanged(true));
    },
    countRequests: () => service.requestsTo(LETTERS).length,
  };
};

const first = () => ({ data: ['a'] });
const further = () => ({ data: ['b'] });
const replaced = () => ({ data: ['new'] });
const late = (answer: () => unknown) => () =>
  new Promise(done => setTimeout(() => done(answer()), 2000));

test('a further page comes once there is a connection, also after a look at the first', async () => {
  const { getItems, askFirst, reconnect } = await missPage();
  await askFirst();
  reconnect({ first, further });
  await eventually(() => expect(getItems()).toEqual(['a', 'b']));
});

test.each([
  ['the same list', first, ['a', 'b'], 2],
  ['another list', replaced, ['new'], 1],
])(
  'it waits for a first page that is being read, and follows on %s',
  async (_, answer, items, count) => {
    const { getItems, askFirst, reconnect, countRequests } = await missPage();
    const before = countRequests();
    const isAnswered = askFirst();
    reconnect({ first: late(answer), further });
    await isAnswered;
    await eventually(() => expect(getItems()).toEqual(items));
    expect(countRequests() - before).toBe(count);
  },
);

test('a late page leaves no gap in a list that was replaced, and the next one comes', async () => {
  const { getItems, askFirst, askFurther, reconnect } = await missPage();
  let answer = (_page: unknown) => {};
  const answered = new Promise(done => {
    answer = done;
  });
  reconnect({ first: replaced, further: last => (last === 'a' ? answered : late(further)()) });
  await askFirst();
  const next = askFurther('new');
  answer(further());
  await next;
  expect(getItems()).toEqual(['new', 'b']);
});

test('a search comes once there is a connection, also in the place of a long list', async () => {
  const { store, service } = await startApp({ signedInAs: aCustomer() });
  const { creators, selectors } = followersToFollow;
  const ask = (creator: typeof creators.fetch, data: { query?: string; last?: string }) =>
    new Promise(onOutcome => store.dispatch(creator({ data: { limit: 1, ...data }, onOutcome })));
  const route = 'GET /api/v1/follow/availableToAdd';
  service.answer(route, ({ query }: ServiceRequest) => ({
    data: [{ _id: query.query ?? query.last ?? 'first' }],
  }));
  await ask(creators.fetch, {});
  await ask(creators.fetchMore, { last: 'more' });
  service.answer(route, { connection: 'lost' });
  await ask(creators.fetch, { query: 'zoe' });
  service.answer(route, { data: [{ _id: 'zoe' }] });
  store.dispatch(connectionChanged(true));
  await eventually(() => expect(selectors.selectItems(store.getState())).toEqual(['zoe']));
});
