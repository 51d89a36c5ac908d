import type {
  FollowRequestRecord,
  PhoneBookAnswer,
  PhoneContact,
  UserRecord,
} from '../records/user';
import { user } from './content';
import { keyed, listOrEmpty, record, text } from './shape';

export const userAnswer = record<{ user?: UserRecord }>({ user });

export const followRequestRecord = keyed<FollowRequestRecord>({ from: user, status: text });

export const phoneContact = record<PhoneContact>({
  phoneNumber: text,
  email: text,
  fullName: text,
});

export const phoneBook = record<PhoneBookAnswer['data']>({
  availableToFollow: listOrEmpty(user),
  notOnPlatform: listOrEmpty(phoneContact),
});
