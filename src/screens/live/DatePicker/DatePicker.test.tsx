/*
 * Drives the `DatePicker` route through a stubbed native picker, whose handlers the test calls by
 * hand.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';
import { openHosting } from '~/test/openHosting';
import DatePicker from '.';

jest.mock('@react-native-community/datetimepicker', () => () => null);

test('the first event answers and closes; a further one does nothing', async () => {
  const { open, getRoutes } = await openHosting({ DatePicker });
  const onChange = jest.fn();
  const picked = new Date(2030, 4, 6);
  open('DatePicker', { mode: 'date', value: new Date(), onChange });
  const { props } = screen.UNSAFE_getByType(DateTimePicker);
  // Both events come within one `act`, so the second arrives before the screen could have left.
  act(() => {
    props.onValueChange({}, picked);
    props.onDismiss();
  });
  expect(onChange.mock.calls).toEqual([[{ type: 'set' }, picked]]);
  // One route is left, so `goBack` ran for the first event alone.
  expect(getRoutes()).toEqual(['SocialBottomNavigator']);
});
