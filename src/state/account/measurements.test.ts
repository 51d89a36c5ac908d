import {
  convertCmToFtIn,
  convertFtInToCm,
  convertKgToLb,
  getMappedClothingSizes,
  getMappedMeasurements,
  inputWithMaxTwoDecimalParts,
  inputWithoutDecimalParts,
  roundNumber,
} from './measurements';

test.each([
  [roundNumber(2, 1.005), 1.01],
  [roundNumber(0, 2.5), 3],
  [inputWithMaxTwoDecimalParts('5.'), '5.'],
  [inputWithMaxTwoDecimalParts('5.678'), '5.68'],
  [inputWithoutDecimalParts(''), ''],
  [inputWithoutDecimalParts('5.7'), '6'],
  [convertKgToLb('70'), '154.35'],
  [convertKgToLb(''), ''],
  [convertKgToLb('heavy'), 'heavy'],
  [convertFtInToCm('5', '7', Number), 170.18],
  [convertFtInToCm('', ''), ''],
  [convertFtInToCm('', '', Number), 0],
  [convertCmToFtIn('152.4'), ['5', '0']],
  [convertCmToFtIn(''), ['', '']],
])('%j is %j', (result, expected) => {
  expect(result).toEqual(expected);
});

test('only the height of the chosen unit is sent', () => {
  const form = { heightCm: '170.6', heightFt: '5', heightIn: '7', weight: '150' };
  expect(getMappedMeasurements({ heightUnit: 'in', ...form, weightUnit: 'lbs' })).toEqual([
    { name: 'height', value: 5, valueFormat: 'ft' },
    { name: 'height', value: 7, valueFormat: 'in' },
    { name: 'weight', value: 150, valueFormat: 'lbs' },
  ]);
  expect(getMappedMeasurements({ heightUnit: 'cm', ...form, weight: '' })).toEqual([
    { name: 'height', value: 171, valueFormat: 'cm' },
  ]);
});

test('sizes that were not chosen are not sent', () => {
  expect(getMappedClothingSizes({ shirtSize: ['M'], jeansSize: [] })).toEqual([
    { name: 'shirtSize', value: ['M'] },
  ]);
});
