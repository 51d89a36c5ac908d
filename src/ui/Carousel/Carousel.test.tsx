import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { RegularText } from '@/ui/Text/Text';
import { Carousel, type CarouselHandle } from './Carousel';

// `VirtualizedList` goes on rendering on timers of its own.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const start = () => {
  const onSnapToItem = jest.fn();
  const handle = createRef<CarouselHandle>();
  render(
    <Carousel
      data={['start', 'log in', 'register']}
      renderItem={name => <RegularText>{name}</RegularText>}
      itemWidth={300}
      inactiveSlideOpacity={0}
      onSnapToItem={onSnapToItem}
      innerRef={handle}
      testID="steps"
    />,
  );
  const fling = (x: number) =>
    fireEvent(screen.getByTestId('steps'), 'momentumScrollEnd', {
      nativeEvent: { contentOffset: { x } },
    });
  return { fling, handle, getReports: () => onSnapToItem.mock.calls.flat() };
};

test('a fling reports the nearest slide, unless it is the one where it began', () => {
  const { fling, getReports } = start();
  fling(149);
  expect(getReports()).toEqual([]);
  fling(310);
  fling(290);
  expect(getReports()).toEqual([1]);
});

test('a step from code is reported at once, and not again when the list comes to rest', () => {
  const { fling, handle, getReports } = start();
  act(() => handle.current?.snapToItem(2));
  expect(getReports()).toEqual([2]);
  fling(600);
  expect(getReports()).toEqual([2]);
});

test('only the slide that can be seen is within reach', () => {
  const { handle } = start();
  act(() => handle.current?.snapToItem(1));
  expect(screen.queryByText('log in')).toBeTruthy();
  expect(screen.queryByText('start')).toBeNull();
});
