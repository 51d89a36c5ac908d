import { normalize, pickInitialData } from './values';

test('the handles stand at the top of the form, and go back under `social`', () => {
  const values = pickInitialData({
    name: 'Ann',
    gender: 'female',
    phoneNumber: '+1 202 555 0143',
    social: { instagram: 'ann' },
  });
  expect(values).toEqual({
    name: 'Ann',
    phoneNumber: '+1 202 555 0143',
    instagram: 'ann',
    tikTok: '',
  });
  expect(normalize(values)).toEqual({
    name: 'Ann',
    phoneNumber: '2025550143',
    social: { instagram: 'ann', tikTok: '' },
  });
  expect(normalize({ name: 'Ann' })).toStrictEqual({ name: 'Ann' });
});
