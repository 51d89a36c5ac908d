import { renderHook } from '@testing-library/react-native';
import { useFetchMoreEffect } from './useFetchMoreEffect';

test('a deck asks for more ten posts before its end, unless there are none', () => {
  const fetchMore = jest.fn();
  const deck = { isLastPage: false, isLoading: false, dataLength: 30, position: 19, fetchMore };
  const { rerender } = renderHook(useFetchMoreEffect, { initialProps: deck });
  expect(fetchMore).not.toHaveBeenCalled();
  rerender({ ...deck, position: 20 });
  expect(fetchMore).toHaveBeenCalledTimes(1);
  rerender({ ...deck, position: 21, isLoading: true });
  rerender({ ...deck, position: 22, isLastPage: true });
  expect(fetchMore).toHaveBeenCalledTimes(1);
});
