/*
 * Answers the requests that open an account, sign in to one, and prove or recover its address.
 * Password, social and sign-up requests end in `letIn`, which applies a follow link and then has
 * `world.accounts` issue the tokens; a refresh grant goes to `world.accounts` directly. Codes
 * travel through the outbox: one route sends a code to an address, and a later one asks the outbox
 * who received it and looks up the account by that address. A failed check throws a `Refusal`
 * before anything is stored.
 */
import { randomUUID } from 'node:crypto';
import type {
  AppleBody,
  EmailCheckAnswer,
  FacebookBody,
  GoogleBody,
  PasswordGrant,
  ReferralHashes,
  RefreshGrant,
  SignUpBody,
  TokenAnswer,
  UsernameCheckAnswer,
} from '@/api/records/account';
import { aCustomer } from '../../builders/aCustomer';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import type { Account } from '../../world/accounts';
import { findRecord, follow } from '../../world/social/follows';
import { listPeople } from '../../world/world';
import { askToConfirmEmail } from './askToConfirmEmail';

/** What a new customer starts with, in dollars. */
const SIGN_UP_CREDIT = 5;

/** Hands out the tokens. Who came by somebody's follow link follows them from now on. */
const letIn = (call: Call, account: Account) => {
  const { world } = call;
  const { userFollowHash } = readBody<ReferralHashes>(call);
  // The link names the inviter by a hash, so the listed people's ids are hashed one after another
  // until one matches.
  const inviter = listPeople(world).find(({ _id }) => hashOf(_id) === userFollowHash);
  // Customers who come by their own link don't follow themselves. With no inviter or no record the
  // sign-in simply goes on.
  const record = inviter && inviter._id !== account.user._id && findRecord(world, inviter._id);
  if (record) {
    follow(world, account, record);
  }
  return world.accounts.issue(account);
};

const signInWithPassword = (
  call: Call,
  { client_id = '', client_secret }: Partial<PasswordGrant>,
) => {
  const account = call.world.accounts.find(client_id);
  if (!account) {
    throw new Refusal(401, 'A002', 'There is no account with this e-mail.');
  }
  // An unknown e-mail was answered with A002 above, so A001 means that the account exists and the
  // password differs.
  if (account.password !== client_secret) {
    throw new Refusal(401, 'A001', 'The e-mail or the password is wrong.');
  }
  return letIn(call, account);
};

/** Each social provider has one test user here: any of its tokens signs in to that account. */
const signInWith = (provider: string, call: Call): TokenAnswer => {
  const { world } = call;
  // Only Apple sends these, and only the first time.
  const { name, surname } = readBody<AppleBody>(call);
  const email = `${provider}@mivo.test`;
  const known = world.accounts.find(email);
  const account =
    known ??
    world.accounts.add(
      aCustomer({
        _id: provider,
        email,
        username: `${provider}_friend`,
        provider,
        ...(name && { name, surname }),
        assignedStylist: world.people[0]?._id,
      }),
    );
  // `known` was looked up before the account was added, so it still tells a first sign-in from a
  // later one.
  return { ...letIn(call, account), is_new_user: !known };
};

const requireProof = (proof: string | undefined) => {
  // Each provider names its proof differently, so the routes pick the field and this check sees
  // only its value. It runs before `signInWith`, which would add an account.
  if (!proof) {
    throw new Refusal(400, 'A010', 'The sign-in did not work. Please try again.');
  }
};

export const authRoutes: readonly Route[] = [
  route('POST /api/auth/token', (call): TokenAnswer => {
    const grant = readBody<PasswordGrant | RefreshGrant>(call);
    // Whatever isn't a refresh counts as a password grant. A refresh skips `letIn`, so it never
    // applies a follow link.
    return grant.grant_type === 'refresh_token'
      ? call.world.accounts.refresh(grant.refresh_token ?? '')
      : signInWithPassword(call, grant as Partial<PasswordGrant>);
  }),

  route('POST /api/auth/signup', (call): TokenAnswer => {
    const { accounts } = call.world;
    const { email = '', username = '', password = '' } = readBody<SignUpBody>(call);
    if (!email || !username || !password) {
      throw new Refusal(400, 'A003', 'Please fill in every field.');
    }
    if (accounts.find(email)) {
      throw new Refusal(409, 'A004', 'This e-mail has an account already.');
    }
    // Names are compared exactly: `Ann` and `ann` are two different usernames.
    if (listPeople(call.world).some(person => person.username === username)) {
      throw new Refusal(409, 'US003', 'This username is not available.');
    }
    const user = aCustomer({
      // Tokens outlive the service, so a later customer may not get the same id.
      _id: randomUUID(),
      email,
      username,
      emailVerified: false,
      assignedStylist: call.world.people[0]?._id,
      signUpCredit: SIGN_UP_CREDIT,
      totalCredits: SIGN_UP_CREDIT,
    });
    // The account is added only in the next step. That is early enough, because the code is
    // matched to an account when it comes back.
    askToConfirmEmail(call.world, email);
    return letIn(call, accounts.add(user, password));
  }),

  route('POST /api/auth/facebook', call => {
    requireProof(readBody<FacebookBody>(call).access_token);
    return signInWith('facebook', call);
  }),
  route('POST /api/auth/google', call => {
    requireProof(readBody<GoogleBody>(call).id_token);
    return signInWith('google', call);
  }),
  route('POST /api/auth/apple', call => {
    requireProof(readBody<AppleBody>(call).code);
    return signInWith('apple', call);
  }),

  route('POST /api/auth/forgot', call => {
    const { email = '' } = readBody<{ email: string }>(call);
    if (!call.world.accounts.find(email)) {
      throw new Refusal(404, 'A005', 'There is no account with this e-mail.');
    }
    // The answer stays empty: the code goes out in the letter alone, and the reset route takes it
    // as `:token`.
    call.world.outbox.send({ to: email, text: 'Choose a new password', code: randomUUID() });
    return {};
  }),
  route('POST /api/auth/reset/:token', call => {
    const { accounts, outbox } = call.world;
    // A code that the outbox doesn't know leads to no account, and gets the same answer as a
    // missing password.
    const account = accounts.find(outbox.findReceiver(call.values.token) ?? '');
    const { password } = readBody<{ password: string }>(call);
    if (!account || !password) {
      throw new Refusal(400, 'A006', 'This link has expired.');
    }
    account.password = password;
    return {};
  }),
  route('PUT /api/auth/resend-code', call => {
    askToConfirmEmail(call.world, signedIn(call).user.email);
    return {};
  }),
  route('PUT /api/auth/confirm', call => {
    const { accounts, outbox } = call.world;
    const { confirmCode = '' } = readBody<{ confirmCode: string }>(call);
    // The code alone names the account, so the customer needn't be signed in where the letter is
    // opened. That is why `tell` is handed the account.
    const account = accounts.find(outbox.findReceiver(confirmCode) ?? '');
    if (!account) {
      throw new Refusal(400, 'A007', 'This link has expired.');
    }
    account.user.emailVerified = true;
    call.tell('userEmailVerified', { emailVerified: true }, account);
    return {};
  }),

  route('PUT /api/user-email/validate/v1', (call): EmailCheckAnswer => {
    const { email = '' } = readBody<{ email: string }>(call);
    return {
      isAvailable: !call.world.accounts.find(email),
      isDisposable: email.endsWith('@disposable.test'),
      isExisting: !email.endsWith('@nowhere.test'),
    };
  }),
  route('PUT /api/username', (call): UsernameCheckAnswer => {
    const { username } = readBody<{ username: string }>(call);
    // The same comparison as at sign-up, so a name shown as available is accepted there unless
    // somebody takes it in between.
    return {
      available: !listPeople(call.world).some(person => person.username === username),
      isProfane: username === 'damn',
    };
  }),
];
