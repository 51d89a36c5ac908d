import '~/test/checkoutMocks';
import DateTimePicker from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';
import { currentRoute, go } from '~/test/navigation';
import { openCheckout } from '~/test/openCheckout';

jest.mock('@react-native-community/datetimepicker', () => () => null);

test('the first event answers and closes; a further one does nothing', async () => {
  await openCheckout();
  const onChange = jest.fn();
  const picked = new Date(2030, 4, 6);
  go('GiftCard');
  go('DatePicker', { mode: 'date', value: new Date(), onChange });
  const { props } = screen.UNSAFE_getByType(DateTimePicker);
  act(() => {
    props.onValueChange({}, picked);
    props.onDismiss();
  });
  expect(onChange.mock.calls).toEqual([[{ type: 'set' }, picked]]);
  expect(currentRoute()).toBe('GiftCard');
});
