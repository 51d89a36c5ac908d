import { StackActions } from '@react-navigation/native';
import { act, fireEvent } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { screenWidth } from '@/config/screen';
import type { PagerProps } from '@/platform/pager';
import { PanArea } from '@/platform/pan';
import { navigator } from '@/routes/service';
import { getAnimatedStyle } from '~/test/animatedStyle';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { PostSwiper } from './PostSwiper';
import { useSwiperItem } from './swiperContext';
import { getVoteOfRelease } from './voteMotion';

const mockSetPage = jest.fn();
let mockIsScrolling = false;
let mockPager: PagerProps;

jest.mock('@/platform/pager', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  return {
    VerticalPager: (props: PagerProps) => {
      mockPager = props;
      useImperativeHandle(props.ref, () => ({
        setPage: mockSetPage,
        setScrollEnabled: () => {},
        isScrolling: () => mockIsScrolling,
      }));
      return props.children;
    },
  };
});

const DATA = [...'abcdefghij'];

let setData: (data: readonly string[]) => void;

const Look = ({ id }: { id: string }) => (
  <View testID={`look-${id}`}>{useSwiperItem().isPreloadReady && <View testID="video" />}</View>
);

const Deck = (props: Omit<ComponentProps<typeof PostSwiper>, 'data' | 'renderItem'>) => {
  const [data, set] = useState<readonly string[]>(DATA);
  setData = set;
  return <PostSwiper {...props} data={data} renderItem={id => <Look id={id} />} />;
};

const openDeck = async (position: number) => {
  const calls: unknown[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      calls.push([name, ...args]);
  mockSetPage.mockReset().mockImplementation(note('turn to'));
  const screen = await openScreen(
    <Deck
      position={position}
      onSwipe={note('vote')}
      setPosition={note('position')}
      scrollToTop={note('top')}
    />,
    { blankRoutes: ['PhotoStack'] },
  );
  const getDrawn = () => DATA.filter(id => screen.queryByTestId(`look-${id}`));
  return { ...screen, calls, getDrawn };
};

test('a vote reaches the caller before the new position', async () => {
  const { calls, getDrawn, getAllByTestId } = await openDeck(3);
  await eventually(() => expect(getDrawn()).toEqual([...'bcdefgh']));
  const buttons = getAllByTestId('upvoteButton');
  fireEvent.press(buttons[2] as (typeof buttons)[number]);
  const vote = ['vote', { id: 'd', direction: 'right', interaction: 'tap' }];
  await eventually(() => expect(calls).toEqual([['turn to', 4, true], vote]));
  act(() => mockPager.onPageSelected(4));
  act(() => mockPager.onPageSelected(4));
  expect(calls.slice(2)).toEqual([['position', 4]]);
});

test('on the last page a vote counts, and the page stays', async () => {
  const { calls, getAllByTestId } = await openDeck(9);
  const button = getAllByTestId('downvoteButton').at(-1);
  fireEvent.press(button as NonNullable<typeof button>);
  const vote = ['vote', { id: 'j', direction: 'left', interaction: 'tap' }];
  await eventually(() => expect(calls).toEqual([vote, ['top', 'j']]));
});

test('neighbours have their videos only while no other screen covers the deck', async () => {
  const { getAllByTestId } = await openDeck(3);
  const getCount = () => getAllByTestId('video', { includeHiddenElements: true }).length;
  expect(getCount()).toBe(1);
  act(() => mockPager.onScrollStateChanged(true));
  await eventually(() => expect(getCount()).toBe(4));
  act(() => navigator.dispatch(StackActions.push('PhotoStack')));
  await eventually(() => expect(getCount()).toBe(1));
  act(() => navigator.goBack());
  await eventually(() => expect(getCount()).toBe(4));
});

const openFirst = async () => {
  const { getAllByTestId, ...deck } = await openDeck(0);
  const press = () => fireEvent.press(getAllByTestId('upvoteButton')[0] as never);
  return { ...deck, press };
};
const vote = (id: string) => ['vote', { id, direction: 'right', interaction: 'tap' }];

const dragBy = (translationX: number, state: State = State.END) =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('pan'), [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { translationX },
      { state, translationX, velocityX: 0 },
    ]),
  );

test('a card that is dragged far enough flies off and votes', async () => {
  const { calls, getByTestId } = await openDeck(0);
  await dragBy(-screenWidth / 2);
  await eventually(() =>
    expect(calls).toEqual([
      ['turn to', 1, true],
      ['vote', { id: 'a', direction: 'left', interaction: 'swipe' }],
    ]),
  );
  await eventually(() =>
    expect(getAnimatedStyle(getByTestId('voteCard-a'))).toMatchObject({
      transform: [{ translateX: -screenWidth }],
    }),
  );
});

test('a drag that a phone call takes over casts no vote', async () => {
  const { calls, unmount } = await openDeck(0);
  await dragBy(screenWidth / 2, State.CANCELLED);
  // A vote that waits is cast when its card goes.
  unmount();
  expect(calls).toEqual([]);
});

test('another screen opens while a card flies: its page is left with the vote, not skipped', async () => {
  const { calls, press } = await openFirst();
  press();
  act(() => navigator.dispatch(StackActions.push('Feed')));
  expect(calls).toEqual([vote('a'), ['turn to', 1, false]]);
});

test('another screen opens while a card is held: letting go adds no vote to the skip', async () => {
  const { calls, UNSAFE_getAllByType, unmount } = await openDeck(0);
  const { onStart, onEnd } = UNSAFE_getAllByType(PanArea)[0]?.props ?? {};
  act(() => onStart());
  act(() => navigator.dispatch(StackActions.push('Feed')));
  act(() => onEnd({ translation: screenWidth / 2, velocity: 0 }));
  // A vote that waits is cast when its card goes.
  unmount();
  expect(calls).toEqual([['turn to', 1, false]]);
});

test('a drag whose end another screen took is over when the deck is back, and only then', async () => {
  const { calls } = await openDeck(3);
  const visitOther = () => {
    act(() => navigator.dispatch(StackActions.push('PhotoStack')));
    act(() => navigator.goBack());
  };
  visitOther();
  expect(calls).toEqual([]);
  mockIsScrolling = true;
  visitOther();
  mockIsScrolling = false;
  expect(calls).toEqual([['turn to', 3, false]]);
});

test('a vote counts although its page goes first, and the deck can still be used', async () => {
  const { calls, press, unmount } = await openFirst();
  press();
  act(() => setData(['x', 'y', 'z']));
  expect(calls).toEqual([vote('a')]);
  press();
  unmount();
  expect(calls).toEqual([vote('a'), vote('x')]);
});

test.each([
  [0.4 * screenWidth, 0, 'right'],
  [0.25 * screenWidth, 0, undefined],
  [-30, -1500, 'left'],
  // Where the card stands counts, not where the finger was heading.
  [30, -1500, 'right'],
  [30, 1000, undefined],
  [0, 1500, undefined],
])('a card let go at %i with %i points a second votes: %s', (distance, velocity, vote) => {
  expect(getVoteOfRelease(distance, velocity)).toBe(vote);
});
