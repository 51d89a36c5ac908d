/*
 * Walks through the sizes sheet with its two selection sheets on a fake service, from the values
 * first shown to the request that is sent. Covered are the unrounded height, the blocking of Save,
 * a refused save and the change from US to EU jeans sizes.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AuthUserRecord } from '@/api/records/account';
import { auth } from '@/state/account/auth';
import { aCustomer } from '~/service/builders/aCustomer';
import { openOverFeed } from '~/test/openOverFeed';
import { eventually } from '~/test/startApp';
import JeansSizeSelect from '../JeansSizeSelect';
import SizeSelect from '../SizeSelect';
import EditSizes from '.';

const SIZES = 'PUT /api/customer/user-profile/measurements/v2';

const open = (customer: Partial<AuthUserRecord>) =>
  openOverFeed({ EditSizes, SizeSelect, JeansSizeSelect }, { signedInAs: aCustomer(customer) });
const find = (name: string) => screen.getByTestId(`EditSizesModal${name}`);
const press = (element: Parameters<typeof fireEvent.press>[0]) =>
  act(async () => fireEvent.press(element));
/**
 * Goes through the separate size sheet, whose own Save stays disabled until a size is tapped. Its
 * result reaches the form; the account changes after the outer SaveButton.
 */
const pickTopSize = async (size: string) => {
  await press(find('TopSize'));
  expect(screen.getByTestId('Save')).toBeDisabled();
  await press(screen.getByText(size));
  await press(screen.getByTestId('Save'));
};

test('a new top size is saved with the unrounded height, and other measurements stay', async () => {
  const weight = { name: 'weight', value: 60, valueFormat: 'kg' };
  const { bodiesOf, getRoutes, store } = await open({
    sizing: 'us',
    measurements: [{ name: 'height', value: 170, valueFormat: 'cm' }, weight],
  });
  // 170 cm is about 5 ft 6.93 in, so the fields show 5 and 7. With nothing changed yet, Save is
  // disabled.
  expect([find('HeightFt').props.value, find('HeightIn').props.value]).toEqual(['5', '7']);
  expect(find('SaveButton')).toBeDisabled();
  await pickTopSize('M');
  await press(find('SaveButton'));
  await eventually(() => expect(getRoutes()).toEqual(['Feed']));
  // Exactly 5 ft 7 in would be 67 × 2.54 = 170.18 cm. Sending about 170 shows that saving a shirt
  // size doesn't shift the height to the rounded inches on display.
  const height = { name: 'height', value: expect.closeTo(169.9997, 4) };
  expect(bodiesOf(SIZES)).toEqual([
    {
      clothingSizes: [{ name: 'shirtSize', value: ['M'] }],
      measurements: [height],
      isMeasurementsPublic: false,
      sizing: 'us',
    },
  ]);
  // The weight was not part of the request, yet it must still be in the store afterwards.
  await eventually(() =>
    expect(auth.selectors.selectMeasurements(store.getState())).toEqual([height, weight]),
  );
});

test('a height out of range blocks Save, none is left out, and a refusal keeps the sheet', async () => {
  const { service, bodiesOf, getNotice } = await open({});
  await pickTopSize('M');
  // The top size has changed by now, so it is the height alone that keeps Save disabled.
  fireEvent.changeText(find('HeightFt'), '3');
  screen.getByText('Height value falls below the limit.');
  expect(find('SaveButton')).toBeDisabled();
  // An empty height is allowed and is sent as an empty list of measurements.
  fireEvent.changeText(find('HeightFt'), '');
  service.answer(SIZES, { status: 400, body: { message: 'Not now' } });
  await press(find('SaveButton'));
  await eventually(() => expect(getNotice()).toBe('Not now'));
  expect(bodiesOf(SIZES)).toMatchObject([{ measurements: [] }]);
  expect(find('SaveButton')).toBeEnabled();
});

// US 28 becomes EU 36. A size with no counterpart, like 99, is dropped, which also counts as a
// change and lets Save work.
test.each([
  ['28', [{ name: 'jeansSize', value: ['36'] }]],
  ['99', []],
])('the US jeans size %s in EU sizes is %j', async (size, clothingSizes) => {
  const { bodiesOf } = await open({
    sizing: 'us',
    clothingSizes: [{ name: 'jeansSize', value: [size] }],
  });
  await press(find('JeansSize'));
  // Waits until the sizes are on screen before the unit is switched.
  await screen.findByText('26');
  await press(screen.getByText('EU sizes'));
  await press(screen.getByTestId('Save'));
  await press(find('SaveButton'));
  await eventually(() => expect(bodiesOf(SIZES)).toMatchObject([{ clothingSizes, sizing: 'eu' }]));
});
