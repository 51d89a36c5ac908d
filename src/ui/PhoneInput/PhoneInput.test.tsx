import { fireEvent, render } from '@testing-library/react-native';
import { PhoneInput } from './PhoneInput';
import { formatPhoneNumber, normalizePhone, phoneValidationSchema } from './phoneNumbers';

test.each(['3105550123', '13105550123', '+13105550123', '+1 (310) 555-0123'])(
  '%s is one and the same number',
  number => expect(formatPhoneNumber(number)).toBe('+1 (310) 555-0123'),
);

test('what is no whole number stays as it is, and a leading 1 may belong to it', () => {
  expect(formatPhoneNumber('310 555 012')).toBe('310 555 012');
  expect(formatPhoneNumber('1310555012')).toBe('+1 (131) 055-5012');
  expect(normalizePhone('+1 310 555 0123')).toBe('3105550123');
  expect(normalizePhone(undefined)).toBeUndefined();
});

test.each([
  ['', 'Phone number is required'],
  ['310555012', 'Please enter a valid phone number'],
  ['3105550123', undefined],
])('the form says of "%s": %s', (value, complaint) => {
  expect(phoneValidationSchema.phoneNumber(value)).toBe(complaint);
});

test('the form gets the bare digits, also of a number typed or filled in with its prefix', () => {
  const onChangeText = jest.fn();
  const { getByDisplayValue } = render(
    <PhoneInput value="+13105550123" onChangeText={onChangeText} />,
  );
  const input = getByDisplayValue('(310) 555-0123');
  fireEvent.changeText(input, '(310) 555-012');
  fireEvent.changeText(input, '+1 310 555 0199');
  fireEvent.changeText(input, '1');
  fireEvent.changeText(input, '13');
  expect(onChangeText.mock.calls).toEqual([['310555012'], ['3105550199'], [''], ['3']]);
});
