import '~/test/settingsMocks';
import { screen } from '@testing-library/react-native';
import { go, reaches } from '~/test/navigation';
import { openSettings, saveButton } from '~/test/openSettings';
import { pressWhenReady, type } from '~/test/press';

const entry = (name: string, value: unknown, valueFormat: string) => ({ name, value, valueFormat });
const shown = (testID: string) => screen.getByTestId(testID).props.value;

test('a new customer enters inches, and sees and saves the same body in metric', async () => {
  const { saved, getNotice } = await openSettings();
  go('BodyMeasurements');
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Imperial');
  type('heightFeetInput', '5');
  type('heightInchInput', '7');
  expect(saveButton()).toBeDisabled();
  type('weightInput', '150');
  type('EditMeasurementsBust', '34');
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(getNotice()).toBe('Your account has been updated');

  go('BodyMeasurements');
  expect(saveButton()).toBeDisabled();
  await pressWhenReady('Metric', 'radio');
  expect(['heightCmInput', 'weightInput', 'EditMeasurementsBust'].map(shown)).toEqual([
    '170',
    '68',
    '86.36',
  ]);
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(saved()).toEqual([
    {
      measurements: [
        entry('height', 5, 'ft'),
        entry('height', 7, 'in'),
        entry('weight', 150, 'lbs'),
        entry('bustSize', 34, 'in'),
      ],
    },
    {
      measurements: [
        entry('height', 170, 'cm'),
        entry('weight', expect.closeTo(68.027), 'kg'),
        entry('bustSize', 86.36, 'cm'),
      ],
    },
  ]);
});

test('a height or a weight out of range blocks the save; what is not shown goes back as stored', async () => {
  const kept = [
    { name: 'bustSize', value: 34, valueFormat: 'in' },
    { name: 'neckSize', value: 15, valueFormat: 'in' },
  ];
  const { saved } = await openSettings({
    gender: 'male',
    measurements: [
      { name: 'height', value: 170, valueFormat: 'cm' },
      { name: 'weight', value: 70, valueFormat: 'kg' },
      ...kept,
    ],
  });
  go('BodyMeasurements');
  expect(screen.queryByText('Bust size')).toBeNull();
  type('heightCmInput', '250');
  type('weightInput', '71');
  expect(screen.getByText('Height value exceeds the limit.')).toBeOnTheScreen();
  expect(saveButton()).toBeDisabled();
  type('weightInput', '201');
  type('heightCmInput', '180');
  expect(screen.getByText('Weight value exceeds the limit.')).toBeOnTheScreen();
  expect(saveButton()).toBeDisabled();
  type('weightInput', '71');
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(saved()).toEqual([
    { measurements: [entry('height', 180, 'cm'), entry('weight', 71, 'kg'), ...kept] },
  ]);
});
