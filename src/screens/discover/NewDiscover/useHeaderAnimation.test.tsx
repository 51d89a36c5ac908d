import { act, render, screen } from '@testing-library/react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { getAnimatedStyle } from '~/test/animatedStyle';
import { useHeaderAnimation } from './useHeaderAnimation';

let offset: SharedValue<number>;

function Header({ topInset }: { topInset: number }) {
  const options = { top: Math.max(topInset, 8), topInset, hasChips: false, listKey: 'home' };
  const { scrollOffset, ...styles } = useHeaderAnimation(options);
  offset = scrollOffset;
  return Object.entries(styles).map(([name, style]) => (
    <Animated.View key={name} testID={name} style={style} />
  ));
}

const styleOf = (name: string) => getAnimatedStyle(screen.getByTestId(name));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// biome-ignore format: a table
test.each([
  [24, [30],       -30,  -30, 1],
  [24, [500],      -100, -68, 0.7],
  [24, [500, 470], -70,  -68, 1],
  [0,  [500],      -84,  -68, 1],
])('under an inset of %i, scrolling to %j moves the header to %i and the chips to %i', (topInset, offsets, header, chips, opacity) => {
  render(<Header topInset={topInset} />);
  for (const y of [0, ...offsets]) {
    act(() => {
      offset.set(y);
      jest.advanceTimersByTime(100);
    });
  }
  expect(styleOf('header')).toEqual({ transform: [{ translateY: header }] });
  expect(styleOf('chips')).toEqual({ transform: [{ translateY: chips }] });
  expect(styleOf('filterButton')).toEqual({ opacity });
});
