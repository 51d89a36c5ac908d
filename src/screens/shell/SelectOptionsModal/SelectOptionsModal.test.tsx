/*
 * Checks the two modes of the option list through what the customer presses and what the caller
 * hears. Navigation is replaced by a mock that serves the parameters set by each test, so they
 * must be in place before the list renders.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import SelectOptionsModal from '.';

/**
 * Jest lifts the mock factory above the imports and lets it refer to outer variables only if their
 * names start with "mock".
 */
const mockGoBack = jest.fn();
let mockParams: Record<string, unknown>;

jest.mock('@/hooks/core/navigation', () => ({
  useIsFocused: () => true,
  useNavigation: () => ({ goBack: mockGoBack }),
  useNavigationParam: (_route: string, name: string, fallback: unknown) =>
    mockParams[name] ?? fallback,
}));

// `VirtualizedList` goes on rendering on timers of its own.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = (value: unknown, multiple: boolean) => {
  const onChange = jest.fn();
  const options = ['a', 'b', 'c'].map(name => ({ value: name, label: name.toUpperCase() }));
  // The mock is shared by the tests, so earlier calls would spoil the counts.
  mockGoBack.mockClear();
  mockParams = { options, value, multiple, onChange };
  render(<SelectOptionsModal />);
  return {
    press: (label: string) => fireEvent.press(screen.getByText(label)),
    getChanges: () => onChange.mock.calls.map(([change]) => change),
  };
};

test('a single choice closes the list; the present one cannot be chosen again', () => {
  const { press, getChanges } = open('b', false);
  press('B');
  expect(mockGoBack).not.toHaveBeenCalled();
  press('A');
  expect(getChanges()).toEqual(['a']);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

test('several choices build on one another, and the list stays open', () => {
  const { press, getChanges } = open(['a'], true);
  press('B');
  press('A');
  // From ['a'], pressing B adds to the end, and pressing A then removes it from that result, not
  // from the initial value.
  expect(getChanges()).toEqual([['a', 'b'], ['b']]);
  expect(mockGoBack).not.toHaveBeenCalled();
});
