import { fireEvent, render, screen } from '@testing-library/react-native';
import { Choice } from './Choice';
import { getItemParams } from './ChoiceTile';

test('a lone value counts as the list that several choices need', () => {
  const options = ['A', 'B'].map(label => ({ label, value: label }));
  const onChange = jest.fn();
  const value = 'A' as unknown as string[];
  render(<Choice options={options} multiple value={value} onChange={onChange} />);
  const isChecked = (label: string) =>
    screen.getByTestId(`GenderSelection${label}`).props.accessibilityState.checked;
  expect([isChecked('A'), isChecked('B')]).toEqual([true, false]);
  fireEvent.press(screen.getByText('B'));
  fireEvent.press(screen.getByText('A'));
  expect(onChange.mock.calls).toEqual([[['A', 'B']], [[]]]);
});

test('tiles keep away from their neighbours, and a lone last one keeps its width', () => {
  const sides = [0, 1, 2].map(index => getItemParams({ index, length: 3, numColumns: 2 }));
  expect(sides).toEqual([
    { notLastInRow: true, notFirstInRow: false, notLastRow: true },
    { notLastInRow: false, notFirstInRow: true, notLastRow: true },
    { notLastInRow: true, notFirstInRow: false, notLastRow: false },
  ]);
});
