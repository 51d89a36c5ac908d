import { memoryStorage } from '~/test/memoryStorage';
import { startApp } from '~/test/startApp';
import { credentials } from '../account/credentials';
import { feed } from '../feed/feed';
import { swiper } from '../feed/swiper';
import { tooltips } from './tooltips';

const { setTooltipViewed, dismissTooltip } = tooltips.creators;
const { selectCurrent, selectShowProductTooltipOnFeed } = tooltips.selectors;

test('five hints take turns, three looks each, and never come again', async () => {
  const { store, restart } = await startApp({ storage: memoryStorage() });
  const seen = [selectCurrent(store.getState())];
  for (let look = 1; look <= 16; look++) {
    store.dispatch(setTooltipViewed());
    seen.push(selectCurrent(store.getState()));
  }
  const turns = ['product', 'brand', 'cart', 'credits', 'userProfile'];
  expect(seen).toEqual([...turns.flatMap(name => [name, name, name]), undefined, undefined]);

  const reopened = await restart();
  expect(selectCurrent(reopened.getState())).toBeUndefined();
  reopened.dispatch(credentials.creators.clear());
  expect(selectCurrent(reopened.getState())).toBe('product');
});

test('a hint that was followed stays for its look, and the next look brings the next one', async () => {
  const { store } = await startApp();
  store.dispatch(dismissTooltip());
  expect(selectCurrent(store.getState())).toBe('product');
  store.dispatch(setTooltipViewed());
  expect(selectCurrent(store.getState())).toBe('brand');
});

test('only the look in front shows it', async () => {
  const { store } = await startApp();
  store.dispatch({
    type: feed.types.SET_DATA,
    payload: { data: { data: ['a', 'b'] }, groupKey: 'public' },
  });
  const getShown = () =>
    ['a', 'b'].filter(id => selectShowProductTooltipOnFeed(store.getState(), id));
  expect(getShown()).toEqual(['a']);
  store.dispatch(swiper.creators.setPosition(1));
  expect(getShown()).toEqual(['b']);
});
