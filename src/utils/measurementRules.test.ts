import { VALIDATORS } from './measurementRules';

const BAD_HEIGHT = 'Please enter a valid height.';

test.each([
  ['heightCm', '99', BAD_HEIGHT],
  ['heightCm', '250', undefined],
  ['heightFt', '0', BAD_HEIGHT],
  ['heightIn', '0', undefined],
  ['heightIn', '12', undefined],
  ['heightIn', '13', BAD_HEIGHT],
  ['heightIn', '', 'This field is required'],
  ['weight', '9', 'Please enter a valid weight'],
  ['weight', '', undefined],
  ['bustSize', '0', 'Value must be greater than 0'],
  ['bustSize', '1.2.3', 'Bust must be a number.'],
] as const)('%s of "%s": %s', (field, text, complaint) => {
  expect(VALIDATORS[field](text)).toBe(complaint);
});
