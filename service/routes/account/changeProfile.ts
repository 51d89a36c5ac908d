/*
 * Writes the given fields onto the signed-in customer's own record, and answers with that record.
 */
import type { ProfileAnswer, ProfileChange } from '@/api/records/account';
import { type Call, signedIn } from '../../http/route';

export const changeProfile = (call: Call, fields: ProfileChange): ProfileAnswer => {
  const { user } = signedIn(call);
  return { user: Object.assign(user, fields) };
};
