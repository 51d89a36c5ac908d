import { render } from '@testing-library/react-native';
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
