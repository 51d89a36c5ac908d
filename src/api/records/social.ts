import { keyed, listOrEmpty, record, text, type ValueOf, word } from '../shape';
import { type cosmeticsPreference, user } from './content';

export type UserId = string;

export type Gender = 'male' | 'female';

export type CosmeticsPreference = ValueOf<typeof cosmeticsPreference>;

/** A person, as others see them. */
export type UserRecord = ValueOf<typeof user>;

/** After a follow or the end of one: what that made of the other person. */
export const userAnswer = record({ user });
export type FollowAnswer = ValueOf<typeof userAnswer>;

export type FollowStatus = 'pending' | 'accept' | 'reject';

export const followRequestRecord = keyed({ from: user, status: word<FollowStatus>() });
export type FollowRequestRecord = ValueOf<typeof followRequestRecord>;

/** A person in the phone book. */
export const phoneContact = record({ phoneNumber: text, email: text, fullName: text });
export type PhoneContact = ValueOf<typeof phoneContact>;

export const phoneBook = record({
  availableToFollow: listOrEmpty(user),
  notOnPlatform: listOrEmpty(phoneContact),
});
export type PhoneBookAnswer = { data: ValueOf<typeof phoneBook> };
