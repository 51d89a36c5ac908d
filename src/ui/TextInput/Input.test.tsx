import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { places } from '@/platform/places';
import { GLYPHS } from '@/theme/glyphs';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { Input, type InputProps } from './Input';

test('at most one of tick, reset button and loader stands at the end of the text', () => {
  const marks = (props: InputProps) => {
    const { queryByTestId, queryByText, unmount } = render(
      <Input value="Ann" hasValidTick hasResetButton {...props} />,
    );
    const shown = [
      queryByText(GLYPHS.tick, { includeHiddenElements: true }) && 'tick',
      queryByTestId(ACCESSIBILITY.ResetButton) && 'reset',
      queryByTestId(TEST_IDS.loader) && 'loader',
    ];
    unmount();
    return shown.filter(Boolean).join();
  };
  expect(marks({})).toBe('reset');
  expect(marks({ touched: true })).toBe('tick');
  expect(marks({ touched: true, hasError: 'wrong' })).toBe('reset');
  expect(marks({ touched: true, hasLoader: true })).toBe('loader');
  expect(marks({ value: '' })).toBe('');
});

describe('an address', () => {
  const suggest = jest.spyOn(places, 'suggest');
  const street = (name: string) => [{ place_id: name, description: `${name} Street` }];

  beforeEach(() => {
    jest.useFakeTimers();
    suggest.mockReset();
  });
  afterEach(() => jest.useRealTimers());

  const start = (props: InputProps) => {
    const onChangeText = jest.fn();
    render(<Input autoInput accessibilityLabel="address" onChangeText={onChangeText} {...props} />);
    const type = async (text: string, pause = 200) => {
      fireEvent.changeText(screen.getByLabelText('address'), text);
      await act(() => jest.advanceTimersByTimeAsync(pause));
    };
    return { type, onChangeText };
  };

  test('is looked up from the second letter on, after a pause, and only the newest answer shows', async () => {
    const { type } = start({});
    let answerLate = (_: ReturnType<typeof street>) => {};
    suggest.mockImplementation(text =>
      text === 'Map'
        ? new Promise(resolve => {
            answerLate = resolve;
          })
        : Promise.resolve(street(text)),
    );
    await type('M');
    await type('Ma', 100);
    await type('Map');
    await type('Mapl');
    await act(async () => answerLate(street('Map')));
    expect(suggest.mock.calls).toEqual([['Map'], ['Mapl']]);
    screen.getByText('Mapl Street');
    expect(screen.queryByText('Map Street')).toBeNull();
  });

  test('that is picked comes with its details, and may be rewritten', async () => {
    const details = { address_components: [] };
    jest.spyOn(places, 'fetchDetails').mockResolvedValue(details);
    suggest.mockResolvedValue(street('Maple'));
    const onAddressSelect = jest.fn(() => '12 Maple Street');
    const { type, onChangeText } = start({ onAddressSelect });
    await type('Map');
    await act(async () => fireEvent.press(screen.getByText('Maple Street')));
    expect(onAddressSelect).toHaveBeenCalledWith(street('Maple')[0], details);
    expect(onChangeText).toHaveBeenLastCalledWith('12 Maple Street');
    expect(screen.queryByText('Maple Street')).toBeNull();
  });

  test('can be typed out when the look-up fails', async () => {
    suggest.mockRejectedValue(new Error('offline'));
    const { type, onChangeText } = start({});
    await type('12 Maple Street');
    expect(onChangeText).toHaveBeenLastCalledWith('12 Maple Street');
  });
});
