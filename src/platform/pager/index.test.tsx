import { fireEvent, render } from '@testing-library/react-native';
import { memo } from 'react';
import { VerticalPager } from '.';

const drawn = jest.fn();

const Page = memo(() => {
  drawn();
  return null;
});

test('a deck that is drawn again leaves its pages as they are', () => {
  const pages = [<Page key="a" />, <Page key="b" />];
  const makeDeck = () => (
    <VerticalPager initialPage={0} onPageSelected={() => {}} onScrollStateChanged={() => {}}>
      {pages}
    </VerticalPager>
  );
  const { rerender } = render(makeDeck());
  rerender(makeDeck());
  expect(drawn).toHaveBeenCalledTimes(2);
});

test.each([
  ['between two pages', { position: 2, offset: 0.25 }, { position: 2, offset: 0.25 }],
  ['pulled beyond its start', { position: 0, offset: -0.25 }, { position: -1, offset: 0.75 }],
])('a deck %s says where it stands', (_, nativeEvent, scroll) => {
  const onPageScroll = jest.fn();
  const { getByTestId } = render(
    <VerticalPager
      testID="deck"
      initialPage={0}
      onPageSelected={() => {}}
      onScrollStateChanged={() => {}}
      onPageScroll={onPageScroll}
    >
      {[<Page key="a" />]}
    </VerticalPager>,
  );
  fireEvent(getByTestId('deck'), 'pageScroll', { nativeEvent });
  expect(onPageScroll).toHaveBeenCalledWith(scroll);
});
