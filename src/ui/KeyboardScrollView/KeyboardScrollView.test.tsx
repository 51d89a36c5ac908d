import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { useKeyboardHeightContext } from '@/hooks/core/layout';
import { KeyboardScrollView } from './KeyboardScrollView';

jest.mock('@/hooks/core/layout', () => ({
  useLayout: () => ({ topInset: 40 }),
  useKeyboardHeightContext: jest.fn(() => 0),
}));

const drawPage = () => <KeyboardScrollView keyboardOffset={50} testID="page" />;

/** Where the page scrolls once the keyboard has this height. */
const changeKeyboard = async (height: number) => {
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  jest.mocked(scrollTo).mockClear();
  jest.mocked(useKeyboardHeightContext).mockReturnValue(height);
  screen.rerender(drawPage());
  await act(() => new Promise(resolve => setTimeout(resolve, 250)));
  return jest.mocked(scrollTo).mock.calls;
};

test('the page ends above the keyboard, and moves on from where it stands', async () => {
  render(drawPage());
  expect(await changeKeyboard(300)).toEqual([[{ y: 74, animated: true }]]);
  expect(screen.getByTestId('page')).toHaveStyle({ marginBottom: 330 });
  expect(await changeKeyboard(0)).toEqual([]);

  fireEvent.scroll(screen.getByTestId('page'), { nativeEvent: { contentOffset: { y: 100 } } });
  expect(await changeKeyboard(300)).toEqual([[{ y: 174, animated: true }]]);
});
