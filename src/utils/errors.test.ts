import { getErrorMessage } from './errors';

const defaultError = 'Something went wrong. Please try again.';

test.each([
  [{ data: { message: 'Sold out' }, message: 'Request failed' }, 'Sold out'],
  [{ data: { message: '' }, message: 'Request failed' }, 'Request failed'],
  [{ data: null, message: { en: 'Sold out' }, error: 'invalid_grant' }, 'invalid_grant'],
  [new Error('No camera'), 'No camera'],
  [{}, defaultError],
  ['<html>', defaultError],
  [null, defaultError],
  [undefined, defaultError],
])('%j is told as "%s"', (error, message) => {
  expect(getErrorMessage(error)).toBe(message);
});

test('a caller can bring its own last resort', () => {
  expect(getErrorMessage({}, 'Try another code')).toBe('Try another code');
});
