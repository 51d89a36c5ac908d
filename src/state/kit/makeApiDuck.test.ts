import type { ApiResponse } from '@/api/responses';
import { memoryStorage } from '~/test/memoryStorage';
import { createAppStore } from '../store';
import { makeApiDuck, SIGN_OUT } from '.';

type Page = { data?: string[]; last?: boolean };

/** Answers what it is asked for. */
const endpoint = async (answer: Page | string) =>
  (typeof answer === 'string'
    ? { ok: false, problem: answer }
    : { ok: true, data: answer }) as ApiResponse<Page>;

const start = () => {
  const duck = makeApiDuck('config/chat', { endpoint, fetchMoreEndpoint: endpoint });
  const store = createAppStore({ slices: [duck], storage: memoryStorage() });
  return { duck, store, getState: () => duck.selectors.selectState(store.getState()) };
};

const answers = () => new Promise(resolve => setTimeout(resolve));

test('a duck keeps the last answer, joins pages, and names what went wrong', async () => {
  const { duck, store, getState } = start();
  const { fetch, fetchMore } = duck.creators;
  expect([duck.mountPoint, duck.types.FETCH]).toEqual(['@api/config/chat', '@CONFIG/CHAT_FETCH']);
  store.dispatch(fetchMore({ data: { data: ['a'] } }));
  await answers();
  store.dispatch(fetchMore({ data: { data: ['b'], last: true } }));
  expect(getState().loading).toBe(true);
  await answers();
  const page = { data: ['a', 'b'], last: true };
  expect(getState()).toEqual({ loading: false, data: page });

  store.dispatch(fetch({ data: 'TIMEOUT_ERROR' }));
  await answers();
  expect(getState()).toEqual({ loading: false, data: page, error: 'TIMEOUT_ERROR' });
  expect(duck.selectors.selectErrorServer(store.getState())).toBe(true);
});

test('a callback that throws is that request’s failure; after a sign-out none is called', async () => {
  const { duck, store, getState } = start();
  const error = new Error('The screen is gone');
  const onSuccess = jest.fn(() => {
    throw error;
  });
  store.dispatch(duck.creators.fetch({ data: {}, onSuccess }));
  await answers();
  expect(getState()).toEqual({ loading: false, error });

  store.dispatch(duck.creators.fetch({ data: {}, onSuccess }));
  store.dispatch({ type: SIGN_OUT });
  await answers();
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(getState()).toEqual({ loading: false });
});
