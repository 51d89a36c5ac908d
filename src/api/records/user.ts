import type { Keyed, SearchInsights, Sparse } from './common';
import type { FeedPreference, PostRecord } from './post';

export type UserId = string;

export type Gender = 'male' | 'female';

export type CosmeticsPreference = Sparse<{
  isPublic: boolean;
  hairType: string;
  skinType: string;
  skinTone: string;
}>;

type PersonFields = Sparse<{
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

/** An address of the customer. It has no id: the whole list is saved at once. */
export type Residence = Sparse<{
  name: string;
  surname: string;
  /** House number and street; `street` is the apartment or unit. */
  area: string;
  street: string;
  city: string;
  postalCode: string;
  state: string;
  country: string;
  /** For delivery and pickup. */
  instruction: string;
  /** The default address for either. */
  shipping: boolean;
  billing: boolean;
}>;

export type ClothingSize = { name: string; value: string | string[] };

/** A height in feet and inches is two entries named "height". */
export type Measurement = { name: string; value: number; valueFormat?: string };

/** The signed-in customer. */
export type AuthUserRecord = { _id: UserId; id?: string } & PersonFields &
  Sparse<{
    emailVerified: boolean;
    phoneVerified: boolean;
    phoneNumber: string;
    /** The customer's identity in analytics. */
    trackId: string;
    provider: string;
    /** The stylist that the chat talks to. */
    assignedStylist: UserId;
    isCardAuthorized: boolean;
    last4: string;
    feedPreference: FeedPreference;
    residences: Residence[];
    /** Dollars, like the next four fields. */
    totalCredits: number;
    votesCredit: number;
    credit: number;
    signUpCredit: number;
    feedReferralCredit: number;
    /** The part of an order that credits may pay. */
    maxPurchaseCreditsPercentage: number;
    serverSetup: Sparse<{ pickupCharge: number; isCreatorDashboardEnabled: boolean }>;
    clothingSizes: ClothingSize[];
    measurements: Measurement[];
    /** The unit of the jeans sizes. */
    sizing: 'us' | 'eu';
    dateOfBirth: string;
    maxFavouriteItems: number;
    defaultPaymentMethodCode: string;
    streamerZixiEnabled: boolean;
    isCreator: boolean;
    isCustomPlayerEnabled: boolean;
  }>;

export type CurrentUserAnswer = {
  user: AuthUserRecord;
  /** A show that the signed-in host can take up again. */
  liveFittingRoom?: string | null;
};

/** The profile's fields that the customer changes; a field that is left out stays. */
export type ProfileChange = Partial<Omit<AuthUserRecord, '_id' | 'id'>>;

export type ProfileAnswer = { user?: AuthUserRecord };

export type SizesBody = {
  clothingSizes: ClothingSize[];
  sizing?: 'us' | 'eu' | null;
  measurements?: Measurement[];
  isMeasurementsPublic?: boolean;
};

export type DeviceBody = { mobileVersion: string; timezoneOffset: number; deviceID: string };

/** What a follow, or the end of one, made of the other person. */
export type FollowAnswer = { user?: UserRecord };

export type FollowStatus = 'pending' | 'accept' | 'reject';

export type FollowRequestRecord = Keyed & { from?: UserRecord; status?: FollowStatus };

/** A person in the phone book. */
export type PhoneContact = { phoneNumber?: string; email?: string; fullName?: string };

export type PhoneBookAnswer = {
  data: { availableToFollow: UserRecord[]; notOnPlatform: PhoneContact[] };
};
