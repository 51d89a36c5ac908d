import { act, fireEvent, render } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { InputMask } from './InputMask';

type Props = Omit<ComponentProps<typeof InputMask>, 'onChangeText'>;

function Field({ value: firstValue, ...input }: Props) {
  const [value, setValue] = useState(firstValue);
  return <InputMask {...input} testID="field" value={value} onChangeText={setValue} />;
}

test('the cursor stays at the edit on phones, and goes wherever the customer moves it', () => {
  const number = <Field mask="[0000] [0000] [0000] [0000]" value="42424242" />;
  const input = render(number).getByTestId('field');
  const select = (start: number, end = start) =>
    fireEvent(input, 'selectionChange', { nativeEvent: { selection: { start, end } } });
  // React Native sends the selection that an edit leaves along with the edit: one render for both.
  const edit = (text: string, start: number, end = start) =>
    act(() => {
      fireEvent(input, 'change', { nativeEvent: { text, selection: { start, end } } });
      fireEvent.changeText(input, text);
      select(end);
    });

  edit('42429 4242', 5);
  expect(input.props).toMatchObject({ value: '4242 9424 2', selection: { start: 6, end: 6 } });
  // As Android may report what was typed over a selection.
  edit('4242 1424 2', 5, 6);
  expect(input.props).toMatchObject({ value: '4242 1424 2', selection: { start: 6, end: 6 } });
  select(2);
  expect(input.props.selection).toBeUndefined();
});

test.each([
  ['replaces a full one, though nothing is selected yet', '12/34', '12/341', '1'],
  ['completes half a one', '12/3', '12/34', '12/34'],
])('the first digit behind a date %s', (_, value, edited, after) => {
  const date = <Field mask="[00]/[00]" useMaskedValue selectTextOnFocus value={value} />;
  const input = render(date).getByTestId('field');
  fireEvent(input, 'focus');
  fireEvent.changeText(input, edited);
  expect(input.props.value).toBe(after);
});
