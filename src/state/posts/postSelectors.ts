import { weakMapMemoize } from 'reselect';
import { isEquals } from '@/utils/equality';
import { formatAmountScale } from '@/utils/money';
import { auth } from '../account/auth';
import type { Post } from '../entities/records';
import { guestVotes } from '../feed/guestVotes';
import type { AppState } from '../kit';
import { _live, MEDIA_TYPE, PROCESSING_STATE } from './constants';

type Posts = Readonly<Record<string, Post>>;
type PostId = string | null | undefined;

type BaseSelectors = {
  selectItem: (state: AppState, id: PostId) => Post | undefined;
  selectData: (state: AppState) => Posts | null | undefined;
};

const NO_POST: Post = {};
const NO_POSTS: Posts = {};
const NO_USERS: readonly string[] = [];

/** A link ends in two characters for its kind and eight for the post. */
const getHash = ({ shareLink = '' }: Post) =>
  shareLink.slice(shareLink.lastIndexOf('/') + 1).slice(2, 10);

const getIsVotingClosed = ({ extended, expiresAt }: Post) =>
  extended !== true && !!expiresAt && Date.now() > Date.parse(expiresAt);

// The ids rarely change while the records do all the time: the list keeps its identity.
const getPopulatedIds = weakMapMemoize(
  (posts: Posts) => Object.keys(posts).filter(id => posts[id]?.votedUsersSamples !== undefined),
  { resultEqualityCheck: isEquals },
);

const getImages = weakMapMemoize(
  (posts: Posts, ids: readonly string[]) =>
    ids.flatMap(id => {
      const post = posts[id];
      return post?.video?.thumbUrl ?? post?.image ?? [];
    }),
  { resultEqualityCheck: isEquals },
);

/** How the app reads a post. What a guest has voted shows here only, until the server has it. */
export const createPostSelectors = <Base extends BaseSelectors>(base: Base) => {
  const from =
    <Result>(read: (post: Post) => Result) =>
    (state: AppState, id: PostId) =>
      read(base.selectItem(state, id) ?? NO_POST);

  const selectGuestVote = (state: AppState, id: PostId) => {
    const key = base.selectItem(state, id)?._id;
    return key ? guestVotes.selectors.selectVotesByPostIds(state)[key] : undefined;
  };
  // Once the guest's votes are being sent, the record itself holds them.
  const selectCount =
    (kind: 'recommended' | 'disapproved', field: 'recommendedCount' | 'disapprovedCount') =>
    (state: AppState, id: PostId) => {
      const post = base.selectItem(state, id) ?? NO_POST;
      return post.myVote !== kind && selectGuestVote(state, id) === kind
        ? (post[field] ?? 0) + 1
        : post[field];
    };
  const selectRecommendedCount = selectCount('recommended', 'recommendedCount');
  const selectDisapprovedCount = selectCount('disapproved', 'disapprovedCount');

  const selectUser = from(({ user, userId }) => user || userId);
  const selectVotedUsers = from(({ votedUsersSamples }) => votedUsersSamples ?? NO_USERS);
  const selectIsVideo = from(({ mediaType }) => mediaType === MEDIA_TYPE.VIDEO);
  const selectPosts = (state: AppState) => base.selectData(state) ?? NO_POSTS;

  return {
    ...base,
    selectType: from(({ type }) => type),
    selectIsLive: from(({ type }) => type === _live),
    selectIsVideo,
    selectIsImagePost: from(({ mediaType }) => mediaType === 'image'),
    /** The post's type in analytics. */
    selectTrackingType: (state: AppState, id: PostId) =>
      selectIsVideo(state, id) ? 'video' : 'post',
    selectImage: from(({ image }) => image),
    selectBlurHash: from(({ blurHash }) => blurHash),
    selectVideo: from(({ video }) => video?.hls),
    selectPoster: from(({ video }) => video?.thumbUrl),
    selectGifPreview: from(({ video, previewUrl }) => video?.previewUrl || previewUrl),
    selectTinyGifPreview: from(({ tinyPreviewUrl }) => tinyPreviewUrl),
    selectVideoAudioChannel: from(({ video }) => video?.audioChannel ?? true),
    /** A live show that can be watched as a recording. */
    selectIsVod: from(post => post.externalMediaStatus === 'ready'),
    selectIsProcessing: from(post => post.externalMediaStatus === PROCESSING_STATE),

    selectUser,
    selectIsMyPost: (state: AppState, id: PostId) => {
      const myId = auth.selectors.selectUserId(state);
      return !!myId && myId === selectUser(state, id);
    },
    selectGender: from(({ gender }) => gender),
    selectProduct: from(({ item }) => item),
    selectProductTag: from(({ tag }) => tag),
    selectPostProductSoldOut: from(({ product }) => product?.inStock === false),

    selectRecommendedCount,
    selectDisapprovedCount,
    selectVotesCount: (state: AppState, id: PostId) =>
      (selectRecommendedCount(state, id) ?? 0) + (selectDisapprovedCount(state, id) ?? 0),
    selectMyVote: (state: AppState, id: PostId) =>
      selectGuestVote(state, id) ?? base.selectItem(state, id)?.myVote,
    selectVoted: from(({ voted }) => voted),
    selectHasVotes: from(({ voted = 0 }) => voted > 0),
    selectVoteResult: from(({ voteResult }) => voteResult),
    selectVotedUsers,
    selectLastVotedUser: (state: AppState, id: PostId) => selectVotedUsers(state, id).at(-1),
    /** Reads the clock: a post closes while nothing in the store changes. */
    selectIsVotingClosed: from(getIsVotingClosed),

    selectShareLink: from(({ shareLink }) => shareLink),
    selectShareMessage: from(({ shareMessage }) => shareMessage),
    selectUniqueHash: from(getHash),
    selectCreatedAt: from(({ createdAt }) => createdAt),
    selectSeenCount: from(({ views }) => views),
    selectReviewId: from(({ reviewId }) => reviewId),
    selectReviewSize: from(({ review }) => review?.size ?? 0),
    selectReviewPostIndex: from(({ review }) => review?.postIndex ?? 0),
    selectCommentsEnabled: from(({ commentsEnabled }) => commentsEnabled),
    selectCommentsCount: from(({ commentsCount }) => commentsCount ?? 0),
    selectMentionedComment: from(({ mentionedCommentId }) => mentionedCommentId),
    selectMostRecentComment: from(({ mostRecentComment }) => mostRecentComment),
    selectEarningsFormatted: from(({ earnings }) =>
      formatAmountScale(earnings?.amount, earnings?.scale),
    ),
    selectDescription: from(({ description }) => description),
    selectSearchInsights: from(({ searchInsights }) => searchInsights),
    /** The whole record is there, not only the short form that some lists carry. */
    selectIsPopulated: from(({ votedUsersSamples }) => !!votedUsersSamples),

    selectPopulatedIds: (state: AppState) => getPopulatedIds(selectPosts(state)),
    selectImagesToPrefetch: (state: AppState, ids: readonly string[]) =>
      getImages(selectPosts(state), ids),
  };
};
