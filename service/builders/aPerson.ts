import type { UserRecord } from '@/api/records/social';
import { hashOf, idFor } from './ids';

export type PersonRecord = UserRecord & { _id: string };

/** Somebody as others see them. */
export const aPerson = (given: Partial<UserRecord> = {}): PersonRecord => {
  const _id = idFor('person', given);
  return {
    username: _id,
    isPublic: true,
    followers: 0,
    following: 0,
    totalVotes: 0,
    bioDescription: '',
    shareLink: `https://mivo.test/us${hashOf(_id)}`,
    ...given,
    _id,
  };
};
