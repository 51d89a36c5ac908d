import { api } from '@/api/client';
import { page } from '@/api/records/common';
import { text } from '@/api/shape';
import { hurry } from '~/test/hurry';
import { memoryStorage } from '~/test/memoryStorage';
import { eventually, startApp } from '~/test/startApp';
import { createAppStore } from '../store';
import { createFetchEpics, createFetchSlice } from '.';
import { connectionChanged } from './network';

hurry(20);

test('a further page that finds no connection comes once there is one, if it still fits', async () => {
  const { service } = await startApp();
  const letters = createFetchSlice('letters', {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint: (query: object) => api.expecting(page(text)).get('/letters', query),
        fetchMore: true,
      }),
  });
  const store = createAppStore({ slices: [letters], storage: memoryStorage() });
  const getItems = () => letters.selectors.selectData(store.getState())?.data;
  const { fetch, fetchMore } = letters.creators;
  const ask = (creator: typeof fetch, data: object) =>
    new Promise(onOutcome => store.dispatch(creator({ data, onOutcome })));
  const loseConnection = () => service.answer('GET /letters', { connection: 'lost' });
  const restoreConnection = (item: string) => {
    service.answer('GET /letters', { data: [item] });
    store.dispatch(connectionChanged(true));
  };
  service.answer('GET /letters', { data: ['a'] });
  await ask(fetch, {});

  loseConnection();
  // Whoever comes back to a list asks for its first page once more.
  await Promise.all([ask(fetchMore, { offset: 1 }), ask(fetch, {})]);
  restoreConnection('b');
  await eventually(() => expect(getItems()).toEqual(['a', 'b']));

  loseConnection();
  await ask(fetchMore, { offset: 2 });
  service.answer('GET /letters', { data: ['new'] });
  await ask(fetch, {});
  restoreConnection('c');
  await new Promise(done => setTimeout(done, 1000));
  expect(getItems()).toEqual(['new']);
});
