import type { User } from '../entities/records';
import { createUserSelectors } from './userSelectors';

const selectors = createUserSelectors(state => state as User);

test.each<[keyof typeof selectors, User, unknown]>([
  ['selectFullName', { name: 'Ann', username: 'ann' }, 'Ann'],
  ['selectFullName', { name: '', surname: 'Lee', username: 'ann' }, 'ann'],
  ['selectOnlyFullName', { surname: 'Lee', username: 'ann' }, ''],
  ['selectIsOpen', { isPublic: false, isFollowing: true }, true],
  ['selectIsOpen', { isPublic: false }, false],
  ['selectShouldFetchUser', { isFollowing: false }, false],
  ['selectShouldFetchUser', { username: 'ann' }, true],
  [
    'selectCustomBoxAvailabilityStatus',
    { customBoxWasOrdered: true, customBoxStatus: 'unavailable' },
    'boxAlreadyOrdered',
  ],
  ['selectCustomBoxAvailabilityStatus', {}, null],
  ['selectHairType', {}, '-'],
  [
    'selectNotFilledCosmeticsPreferenceField',
    { cosmeticsPreference: { isPublic: true, hairType: 'Curly', skinTone: 'Fair' } },
    'skinType',
  ],
])('%s of %j is %j', (selector, user, expected) => {
  expect(selectors[selector](user)).toEqual(expected);
});
