import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { PagedList } from './PagedList';

const WIDTH = 200;
const PAGES = ['a', 'b', 'c', 'd'];
const onSnapToItem = jest.fn();

const draw = (data: readonly string[], index: number) => (
  <PagedList
    data={data}
    index={index}
    itemWidth={WIDTH}
    onSnapToItem={onSnapToItem}
    renderItem={({ item }) => <Text>{item}</Text>}
  />
);
const getDrawn = () => screen.getAllByText(/./).map(({ props }) => props['children']);
const getList = () => screen.UNSAFE_getByType(ScrollView);
const restAt = (x: number) =>
  fireEvent(getList(), 'momentumScrollEnd', { nativeEvent: { contentOffset: { x } } });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  { when: 'it is swiped', happen: () => fireEvent(getList(), 'scrollBeginDrag') },
  { when: 'it has stayed', happen: () => act(() => jest.advanceTimersByTime(2000)) },
])('the second page is drawn only once $when, and not for the pages that follow', ({ happen }) => {
  render(draw(PAGES, 0));
  expect(getDrawn()).toEqual(['a']);
  happen();
  expect(getDrawn()).toEqual(['a', 'b']);
  screen.rerender(draw(['x', 'y'], 0));
  expect(getDrawn()).toEqual(['x']);
});

test.each([
  [PAGES, true],
  [['a'], false],
])('a list of %j can be swiped: %s', (pages, canSwipe) => {
  render(draw(pages, 0));
  expect(getList().props['scrollEnabled']).toBe(canSwipe);
});

test('a swipe is reported when it ends on another page, and only a page set from outside scrolls', () => {
  render(draw(PAGES, 0));
  const { scrollTo } = getList().instance;
  restAt(20);
  restAt(2 * WIDTH);
  expect(onSnapToItem.mock.calls).toEqual([[2]]);

  screen.rerender(draw(PAGES, 2));
  expect(getDrawn()).toEqual(['b', 'c', 'd']);
  expect(scrollTo).not.toHaveBeenCalled();

  screen.rerender(draw(['x', 'y'], 0));
  expect(scrollTo).toHaveBeenCalledWith({ x: 0, animated: false });
});
