import { keyed, listOrEmpty, record, text } from '../shape';
import type { Keyed, SearchInsights, Sparse } from './common';
import { user } from './content';
import type { PostRecord } from './posts';

export type UserId = string;

export type Gender = 'male' | 'female';

export type CosmeticsPreference = Sparse<{
  isPublic: boolean;
  hairType: string;
  skinType: string;
  skinTone: string;
}>;

export type PersonFields = Sparse<{
  email: string;
  /** The avatar. */
  picture: string;
  blurHash: string;
  username: string;
  gender: Gender;
  name: string;
  surname: string;
  bioDescription: string;
  following: number;
  followers: number;
  /** Missing in the short form that lists carry. */
  isFollowing: boolean;
  totalVotes: number;
  isPublic: boolean;
  /** The signed-in customer's pending request to follow this private profile. */
  requestId: string;
  shareLink: string;
  shareMessage: string;
  customBoxId: string;
  customBoxStatus: 'available' | 'unavailable';
  customBoxWasOrdered: boolean;
  sampleFollowers: UserRecord[];
  social: Sparse<{ instagram: string; tikTok: string }>;
  previousEmails: string[];
  posts: PostRecord[];
  isMeasurementsPublic: boolean;
  streamingEnabled: boolean;
  /** The show that is on air now, and the last one. */
  onlineLiveFittingRoomId: string | null;
  liveFittingRoomId: string | null;
  cosmeticsPreference: CosmeticsPreference;
  searchInsights: SearchInsights;
}>;

/** A person, as others see them. */
export type UserRecord = Keyed &
  PersonFields &
  Sparse<{
    /** `height` in centimetres. */
    measurements: Record<string, number>;
    clothingSizes: Record<string, string[]>;
  }>;

/** What a follow, or the end of one, made of the other person. */
export type FollowAnswer = { user?: UserRecord };

export type FollowStatus = 'pending' | 'accept' | 'reject';

export type FollowRequestRecord = Keyed & { from?: UserRecord; status?: FollowStatus };

/** A person in the phone book. */
export type PhoneContact = { phoneNumber?: string; email?: string; fullName?: string };

export type PhoneBookAnswer = {
  data: { availableToFollow: UserRecord[]; notOnPlatform: PhoneContact[] };
};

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
