import type { AuthUserRecord } from '@/api/records/account';
import type { CosmeticsPreference } from '@/api/records/social';
import type { User } from '../entities/records';
import type { AppState } from '../kit';
import { convertCmToFtIn, formatHeight } from './measurements';

export const CUSTOM_BOX_AVAILABILITY = {
  alreadyOrdered: 'boxAlreadyOrdered',
  available: 'available',
  unavailable: 'unavailable',
} as const;
export type CustomBoxAvailability =
  (typeof CUSTOM_BOX_AVAILABILITY)[keyof typeof CUSTOM_BOX_AVAILABILITY];

type Person = User | Partial<AuthUserRecord>;

const NO_POSTS: readonly never[] = [];
const NO_COSMETICS_PREFERENCE: CosmeticsPreference = { isPublic: false };
const COSMETICS_FIELDS = ['hairType', 'skinType', 'skinTone'] as const;

/** Only other people's records hold measurements and sizes by name; the customer's own has lists. */
const readByName = (entries: Person['measurements'] | Person['clothingSizes'], name: string) =>
  (entries as Readonly<Record<string, unknown>> | null | undefined)?.[name];

/** `followers` is their number in some answers, and a list of them in others. */
const countFollowers = (user?: Person) => {
  const followers = user?.followers ?? 0;
  return typeof followers === 'number' ? followers : followers.length;
};

const joinSizes = (sizes: unknown) => (Array.isArray(sizes) ? sizes.join(', ') : '');

/**
 * Selectors for a person's record, the customer's own or anyone else's. `selectUser` finds it. Each
 * selector takes the same arguments as that: for the table of people, the state and an id.
 */
export const createUserSelectors = <Record extends Person, Args extends unknown[]>(
  selectUser: (state: AppState, ...args: Args) => Record | undefined,
) => {
  const from =
    <Result>(read: (user: Record | undefined) => Result) =>
    (state: AppState, ...args: Args) =>
      read(selectUser(state, ...args));

  const getShortName = (user?: Person) => user?.name || user?.username;
  const getOnlyFullName = (user?: Person) =>
    user?.name ? `${user.name} ${user.surname ?? ''}`.trim() : '';
  const getCosmetics = (user?: Person) => user?.cosmeticsPreference ?? NO_COSMETICS_PREFERENCE;
  const getHeight = (user?: Person) =>
    readByName(user?.measurements, 'height') as number | undefined;

  return {
    selectUser,
    selectUserId: from(user => user?._id),
    selectEmail: from(user => user?.email),
    selectImage: from(user => user?.picture),
    selectUsername: from(user => user?.username),
    selectName: from(user => user?.name ?? ''),
    selectHasName: from(user => !!user?.name),
    selectSurname: from(user => user?.surname ?? ''),
    selectGender: from(user => user?.gender),
    selectFullName: from(user => getOnlyFullName(user) || user?.username),
    selectOnlyFullName: from(getOnlyFullName),
    selectShortName: from(getShortName),
    /** Withdrawing a follow request that was never counted could bring the number below 0. */
    selectFollowingCount: from(user => Math.max(0, user?.following ?? 0)),
    selectIsFollowing: from(user => user?.isFollowing ?? false),
    selectFollowersCount: from(countFollowers),
    selectIsPublic: from(user => user?.isPublic),
    selectTotalVotesCount: from(user => user?.totalVotes ?? 0),
    /** A request to follow this private profile is waiting. */
    selectRequestId: from(user => user?.requestId),
    selectShareLink: from(user => user?.shareLink),
    selectShareMessage: from(user => user?.shareMessage),
    selectIsFullProfileLoaded: from(user => (user?.totalVotes ?? null) !== null),
    /** The profile's content may be shown. */
    selectIsOpen: from(user => user?.isPublic || (user?.isFollowing ?? false)),
    selectCustomBoxId: from(user => user?.customBoxId),
    /** Null until the server has told. */
    selectCustomBoxAvailabilityStatus: from((user): CustomBoxAvailability | null => {
      if (user?.customBoxWasOrdered) {
        return CUSTOM_BOX_AVAILABILITY.alreadyOrdered;
      }
      const status = user?.customBoxStatus;
      return status === 'available' || status === 'unavailable' ? status : null;
    }),
    selectSampleFollowers: from(user => user?.sampleFollowers),
    selectBio: from(user => user?.bioDescription),
    selectInstagram: from(user => user?.social?.instagram),
    selectTikTok: from(user => user?.social?.tikTok),
    selectUserHasPreviousEmails: from(user => (user?.previousEmails?.length ?? 0) > 0),
    selectPosts: from(
      (user): NonNullable<Record['posts']> | readonly never[] => user?.posts ?? NO_POSTS,
    ),
    selectHasPosts: from(user => (user?.posts?.length ?? 0) > 0),
    selectBlurHash: from(user => user?.blurHash ?? ''),
    selectIsMeasurementsPublic: from(user => user?.isMeasurementsPublic ?? false),
    /** Centimetres. */
    selectUserHeight: from(getHeight),
    selectUserJeansSizesInline: from(user =>
      joinSizes(readByName(user?.clothingSizes, 'jeansSize')),
    ),
    selectUserShirtSizesInline: from(user =>
      joinSizes(readByName(user?.clothingSizes, 'shirtSize')),
    ),
    selectUserHeightInline: from(user => formatHeight(convertCmToFtIn(getHeight(user)))),
    selectStreamingEnabled: from(user => user?.streamingEnabled),
    selectLiveId: from(user => user?.onlineLiveFittingRoomId),
    selectLastShowId: from(user => user?.liveFittingRoomId),
    /** True while the store has only the short form of the record, which lists carry. */
    selectShouldFetchUser: from(user => (user?.isFollowing ?? null) === null),
    selectIsUserFetched: from(user => (user?.bioDescription ?? null) !== null),
    selectCosmeticsPreference: from(getCosmetics),
    selectIsPublicCosmeticsPreference: from(user => getCosmetics(user).isPublic),
    selectHairType: from(user => getCosmetics(user).hairType ?? '-'),
    selectSkinType: from(user => getCosmetics(user).skinType ?? '-'),
    selectSkinTone: from(user => getCosmetics(user).skinTone ?? '-'),
    selectSearchInsights: from(user => user?.searchInsights),
    selectNotFilledCosmeticsPreferenceField: from(user =>
      COSMETICS_FIELDS.find(field => (getCosmetics(user)[field] ?? null) === null),
    ),
  };
};
