import { act, fireEvent, render } from '@testing-library/react-native';
import { createRef, Fragment, memo } from 'react';
import { AppState, ScrollView } from 'react-native';
import { LIST } from '~/test/listLayout';
import { type PagerHandle, VerticalPager } from '.';

const drawn = jest.fn();

const Page = memo(() => {
  drawn();
  return null;
});

const PAGES = [<Page key="a" />, <Page key="b" />, <Page key="c" />, <Fragment key="d" />];

const scrollTo = jest.spyOn(
  ScrollView.prototype as unknown as { scrollTo(to: { y: number; animated: boolean }): void },
  'scrollTo',
);

const passTime = () => act(() => jest.advanceTimersByTime(1000));

/** A deck at its second page. Places are how far it is scrolled, in pages. */
const openDeck = () => {
  const pager = createRef<PagerHandle>();
  const told: unknown[] = [];
  const onPageScroll = jest.fn();
  const makeDeck = (pages = PAGES) => (
    <VerticalPager
      ref={pager}
      testID="deck"
      initialPage={1}
      onPageSelected={page => told.push(page)}
      onScrollStateChanged={isIdle => told.push(isIdle ? 'rests' : 'moves')}
      onPageScroll={onPageScroll}
    >
      {pages}
    </VerticalPager>
  );
  const { getByTestId, rerender } = render(makeDeck());
  passTime();
  scrollTo.mockClear();
  return {
    told,
    onPageScroll,
    send: (event: string, place: number) =>
      fireEvent(getByTestId('deck'), event, {
        nativeEvent: { contentOffset: { x: 0, y: place * LIST.height } },
      }),
    resize: (height: number) => {
      fireEvent(getByTestId('deck'), 'layout', { nativeEvent: { layout: { height } } });
      fireEvent(getByTestId('deck'), 'contentSizeChange');
    },
    draw: (pages?: typeof PAGES) => rerender(makeDeck(pages)),
    command: (give: (handle: PagerHandle) => void) => act(() => give(pager.current as PagerHandle)),
    getCommands: () =>
      scrollTo.mock.calls.map(([{ y, animated }]) => [y / LIST.height, animated] as const),
  };
};

beforeEach(() => {
  jest.useFakeTimers();
  drawn.mockClear();
});

test('a deck that is drawn again, or is held still, leaves its pages as they are', () => {
  const { draw, command } = openDeck();
  expect(drawn).toHaveBeenCalledTimes(3);
  draw();
  command(({ setScrollEnabled }) => setScrollEnabled(false));
  expect(drawn).toHaveBeenCalledTimes(3);
});

test.each([
  ['between two pages', 2.25, { position: 2, offset: 0.25 }],
  ['pulled beyond its start', -0.25, { position: -1, offset: 0.75 }],
])('a deck %s says where it stands', (_, place, scroll) => {
  const { send, onPageScroll } = openDeck();
  send('scroll', place);
  expect(onPageScroll).toHaveBeenCalledWith(scroll);
});

type Events = readonly (readonly [event: string, place: number])[];

test.each<{ name: string; events: Events; told: unknown[]; commands?: unknown[] }>([
  {
    name: 'a flick on Android, whose end comes twice',
    events: [
      ['scrollBeginDrag', 1],
      ['scrollEndDrag', 1.3],
      ['momentumScrollEnd', 2],
      ['momentumScrollEnd', 2],
    ],
    told: ['moves', 'rests', 2],
  },
  {
    name: 'a finger that breaks into a turn, and goes back',
    events: [
      ['scrollBeginDrag', 1],
      ['scrollEndDrag', 1.3],
      ['scrollBeginDrag', 1.4],
      ['momentumScrollEnd', 1.4],
      ['scrollEndDrag', 1.2],
      ['momentumScrollEnd', 1],
    ],
    told: ['moves', 'rests'],
  },
  {
    name: 'two flicks, the second before the end of the first',
    events: [
      ['scrollBeginDrag', 1],
      ['scrollEndDrag', 1.3],
      ['scrollBeginDrag', 1.8],
      ['momentumScrollEnd', 1.8],
      ['scrollEndDrag', 2.2],
      ['momentumScrollEnd', 3],
    ],
    told: ['moves', 'rests', 2, 'moves', 'rests', 3],
  },
  {
    name: 'a drag on iOS that is let go on a page, without speed',
    events: [
      ['scrollBeginDrag', 1],
      ['scrollEndDrag', 2],
    ],
    told: ['moves', 'rests', 2],
  },
  {
    name: 'a screen reader that turns the page',
    events: [
      ['scroll', 1.5],
      ['scroll', 2],
    ],
    told: [2],
  },
  {
    name: 'a deck that is left between two pages',
    events: [
      ['scrollBeginDrag', 1],
      ['scrollEndDrag', 1.6],
      ['momentumScrollEnd', 1.6],
    ],
    told: ['moves', 'rests', 2],
    commands: [
      [2, true],
      [2, false],
    ],
  },
])('$name', ({ events, told: expected, commands = [] }) => {
  const { send, told, getCommands } = openDeck();
  for (const event of events) {
    send(...event);
  }
  passTime();
  expect(told).toEqual(expected);
  expect(getCommands()).toEqual(commands);
});

test('a page is told of when the turn to it is over, and at once after a jump', () => {
  const { told, send, command, getCommands } = openDeck();
  command(({ setPage }) => setPage(2, true));
  send('scroll', 1.9);
  expect(told).toEqual(['moves']);
  send('momentumScrollEnd', 2);
  command(({ setPage }) => setPage(0, false));
  expect(told).toEqual(['moves', 'rests', 2, 0]);
  expect(getCommands()).toEqual([
    [2, true],
    [0, false],
  ]);
});

test('a finger that the system took with the app no longer holds the deck', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { told, send, getCommands } = openDeck();
  send('scrollBeginDrag', 1);
  send('scroll', 1.2);
  act(() => listen.mock.lastCall?.[1]('active'));
  expect(told).toEqual(['moves', 'rests', 1]);
  expect(getCommands()).toEqual([[1, false]]);
});

test('a drag that is never told to end is over once the deck is put on a page', () => {
  const { told, send, command } = openDeck();
  send('scrollBeginDrag', 1);
  command(({ setPage }) => setPage(1, false));
  command(({ setPage }) => setPage(2, true));
  send('momentumScrollEnd', 2);
  expect(told).toEqual(['moves', 'rests', 1, 'moves', 'rests', 2]);
});

test('a list that shrinks below the page rests on its last one', () => {
  const { told, draw } = openDeck();
  draw(PAGES.slice(0, 1));
  expect(told).toEqual([0]);
});

test('a deck that gets another height goes back to its page', () => {
  const { resize, told, getCommands } = openDeck();
  resize(2 * LIST.height);
  passTime();
  expect(getCommands()).toEqual([[2, false]]);
  expect(told).toEqual([]);
});
