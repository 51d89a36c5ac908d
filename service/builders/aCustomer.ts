import type { AuthUserRecord } from '@/api/records/account';
import { hashOf, idFor } from './ids';

export type CustomerRecord = AuthUserRecord & { email: string; username: string };

/** Somebody with an account, as the service describes them to themselves. */
export const aCustomer = (given: Partial<AuthUserRecord> = {}): CustomerRecord => {
  const _id = idFor('customer', given);
  return {
    emailVerified: true,
    phoneVerified: false,
    trackId: `${_id}@track.test`,
    provider: 'direct',
    isPublic: true,
    followers: 0,
    following: 0,
    totalVotes: 0,
    totalCredits: 0,
    votesCredit: 0,
    credit: 0,
    signUpCredit: 0,
    feedReferralCredit: 0,
    residences: [],
    clothingSizes: [],
    measurements: [],
    shareLink: `https://mivo.test/us${hashOf(_id)}`,
    shareMessage: `Look what I wear on Mivo: https://mivo.test/us${hashOf(_id)}`,
    ...given,
    _id,
    email: given.email ?? `${_id}@shop.test`,
    username: given.username ?? _id,
  };
};
