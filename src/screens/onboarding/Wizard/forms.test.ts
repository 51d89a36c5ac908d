/*
 * Pins the apartment rule of verifyAddress: a blank passes, and digits alone don't save "12-B".
 */
import { FORMS } from './forms';

test.each([
  ['', true],
  ['4B', true],
  ['4B ', true],
  ['Apt 12', true],
  ['B', false],
  ['12-B', false],
])('the apartment "%s" passes: %s', (street, passes) => {
  const complaint = FORMS.verifyAddress?.schema?.street?.(street, {});
  expect(complaint).toBe(passes ? undefined : 'Please enter a valid number');
});
