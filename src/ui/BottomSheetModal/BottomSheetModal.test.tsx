import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BottomSheetModal } from './BottomSheetModal';

const mockGoBack = jest.fn();

jest.mock('@/hooks/core/navigation', () => ({
  useIsFocused: () => true,
  useNavigation: () => ({ goBack: mockGoBack }),
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockGoBack.mockClear();
});
afterEach(() => jest.useRealTimers());

const press = () => fireEvent.press(screen.getByLabelText('Close'));
const pass = () => act(() => jest.advanceTimersByTime(500));

test('a sheet goes back once, however often it is pressed on its way out', () => {
  const onClosePress = jest.fn();
  render(<BottomSheetModal onClosePress={onClosePress} />);
  press();
  press();
  expect([onClosePress.mock.calls.length, mockGoBack.mock.calls.length]).toEqual([1, 0]);
  pass();
  press();
  pass();
  expect([onClosePress.mock.calls.length, mockGoBack.mock.calls.length]).toEqual([1, 1]);
});

test('a sheet that something else has closed meanwhile does not go back', () => {
  const { unmount } = render(<BottomSheetModal />);
  press();
  unmount();
  pass();
  expect(mockGoBack).not.toHaveBeenCalled();
});
