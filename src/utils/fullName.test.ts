import { splitFullName } from './fullName';

test.each([
  ['Ann van Lee', 'Ann', 'van Lee'],
  ['Ann', 'Ann', ''],
  ['Ann  Lee', 'Ann', ' Lee'],
  [7, '', ''],
  [undefined, '', ''],
])('%p is the name %p and the surname %p', (text, name, surname) => {
  expect(splitFullName(text)).toEqual({ name, surname });
});
