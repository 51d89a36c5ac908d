import { fireEvent, render, screen } from '@testing-library/react-native';
// biome-ignore lint/plugin: what the row is made of
import { FlatList } from 'react-native';
import { screenWidth } from '@/config/screen';
import { RegularText } from '@/ui/Text/Text';
import { LazyHorizontalList } from './LazyHorizontalList';

const ids = Array.from({ length: 30 }, (_, index) => `card ${index}`);

const start = (width: number) => {
  render(
    <LazyHorizontalList
      data={ids}
      itemSize={{ width, height: 100 }}
      renderItem={({ item }) => <RegularText>{item}</RegularText>}
    />,
  );
  const list = screen.UNSAFE_getByType(FlatList);
  return { list, getCount: () => list.props.data.length };
};

test('a row draws a few cards until it is dragged', () => {
  const { list, getCount } = start(screenWidth / 2);
  expect(getCount()).toBe(3);
  fireEvent(list, 'scrollBeginDrag');
  expect(getCount()).toBe(30);
});

test('small cards run over the edge too, or the row could not be dragged', () => {
  const { getCount } = start(60);
  expect(getCount() * 62).toBeGreaterThan(screenWidth);
});
