import { act, fireEvent, render } from '@testing-library/react-native';
import { useState } from 'react';
import { InputMask } from './InputMask';

function CardNumber() {
  const [number, setNumber] = useState('42424242');
  return (
    <InputMask
      testID="number"
      mask="[0000] [0000] [0000] [0000]"
      value={number}
      onChangeText={setNumber}
    />
  );
}

test('the cursor stays at the edit on phones, and goes wherever the customer moves it', () => {
  const input = render(<CardNumber />).getByTestId('number');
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
