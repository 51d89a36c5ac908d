/*
 * Shows the signed-in customer's profile and changes the parts that need a check first: username,
 * e-mail and phone number. A new e-mail is written to the user right here, because the old one is
 * kept and the proof starts over. The phone check takes two calls in order: the first sends a code
 * through the outbox, and the second has the outbox confirm the same number with that code.
 */
import type { CurrentUserAnswer, ProfileChange } from '@/api/records/account';
import { Refusal } from '../../http/refusal';
import { DONE, type Route, readBody, route, signedIn } from '../../http/route';
import { findShowToContinue } from '../../world/live/shows';
import { listPeople } from '../../world/world';
import { askToConfirmEmail } from './askToConfirmEmail';
import { changeProfile } from './changeProfile';

/** Every text message holds the same code, so that anyone can try the phone check. */
const PHONE_CODE = '1234';

export const profileRoutes: readonly Route[] = [
  route('GET /api/user/me/v2', (call): CurrentUserAnswer => {
    const account = signedIn(call);
    return { user: account.user, liveFittingRoom: findShowToContinue(call.world, account) };
  }),
  route('PUT /api/user/me/v2', call => {
    const change = readBody<ProfileChange>(call);
    const { _id } = signedIn(call).user;
    const holder = listPeople(call.world).find(({ username }) => username === change.username);
    // Sending one's own username again is fine. The change is tested too, because without a
    // username in it the search could match a person who has none.
    if (change.username && holder && holder._id !== _id) {
      throw new Refusal(409, 'US003', 'This username is not available.');
    }
    // A whole name takes the place of the surname too.
    return changeProfile(call, { ...(change.name?.includes(' ') && { surname: '' }), ...change });
  }),
  route('PUT /api/v3/user/update-email', call => {
    const { email = '' } = readBody<{ email: string }>(call);
    const { user } = signedIn(call);
    const holder = call.world.accounts.find(email);
    if (!email || (holder && holder.user !== user)) {
      throw new Refusal(409, 'US002', 'This e-mail has an account already.');
    }
    // The old address has to be saved before the next step overwrites it.
    user.previousEmails = [...(user.previousEmails ?? []), user.email];
    user.email = email;
    user.emailVerified = false;
    askToConfirmEmail(call.world, email);
    return DONE;
  }),

  route('PUT /api/v3/user/phone-number-verification', call => {
    signedIn(call);
    const { phoneNumber = '' } = readBody<{ phoneNumber: string }>(call);
    // `+1` and exactly ten digits, without spaces or dashes.
    if (!/^\+1\d{10}$/.test(phoneNumber)) {
      throw new Refusal(400, 'PH001', 'Please enter a valid phone number.');
    }
    call.world.outbox.send({ to: phoneNumber, text: 'Your code for Mivo', code: PHONE_CODE });
    return {};
  }),
  route('PUT /api/v3/user/phone-number-verification/check', call => {
    const { phoneNumber = '', verificationCode = '' } = readBody<{
      phoneNumber: string;
      verificationCode: string;
    }>(call);
    if (!call.world.outbox.confirms(phoneNumber, verificationCode)) {
      throw new Refusal(400, 'PH002', 'Wrong Code');
    }
    // The number reaches the profile only now, once its code is confirmed.
    changeProfile(call, { phoneNumber, phoneVerified: true });
    return {};
  }),
];
