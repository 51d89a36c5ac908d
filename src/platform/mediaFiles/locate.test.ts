/*
 * Checks that an address in an old Documents folder moves to the present one, and that any other
 * comes back unchanged.
 */
import { locate } from './locate';

jest.mock('expo-file-system', () => ({
  Paths: { document: 'file:///Application/NEW/Documents/' },
  // Not an arrow function, since locate calls it with new.
  File: function File(folder: string, name: string) {
    return { uri: folder + name };
  },
}));

test.each([
  ['file:///Application/OLD/Documents/cut.mp4', 'file:///Application/NEW/Documents/cut.mp4'],
  ['file:///data/user/0/app/files/cut.mp4', 'file:///data/user/0/app/files/cut.mp4'],
])('after an update, %s is found at %s', (stored, found) => {
  expect(locate(stored)).toBe(found);
});
