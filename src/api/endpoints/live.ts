/*
 * Builds the requests for live shows: finding them, creating, running and ending one, and the
 * comments, reactions, invitations and view records around it. The functions keep no state and
 * hand back what the client's call returns. Where the answer is used, `api.expecting` gets its
 * shape before the verb is called; calls without it, such as `deleteLive`, name no shape. Where an
 * id goes into the path, destructuring takes it out of the argument and the rest is sent. A
 * broadcast has an order: `willBroadcast` comes before `broadcastStarted`, which reports a time
 * measured from the first one's answer.
 */
import type { MediaFile } from '@/platform/formFile/types';
import { api, convertToFormData, path, postForm, withPage } from '../client';
import type { ProductSizeId } from '../records/catalogue';
import { inData, linkedPage, listInData, maybeInData, numberedPage, page } from '../records/common';
import { post, productInShow } from '../records/content';
import type { DiscoverQuery } from '../records/discover';
import {
  type LiveChannelType,
  type LiveInvitation,
  type LiveShowId,
  type LiveViewActivity,
  liveComment,
  liveFriendsAnswer,
  liveGroup,
  liveReaction,
  onlineAnswer,
} from '../records/live';
import type { PhoneContact } from '../records/social';

/** Refused with "LR002" when there is no such show. */
export const fetchLive = (id: LiveShowId) =>
  api.expecting(maybeInData(post)).get(path`/api/live-fitting-room/${id}/v1`);

/**
 * Expects `inData` where `fetchLive` expects `maybeInData`, so don't count on the two to treat an
 * absent show alike.
 */
export const fetchStreamByHash = (hash: string) =>
  api.expecting(inData(post)).get(path`/api/live-fitting-room/by-hash/${hash}/v1`);

/**
 * Answers with a `numberedPage`, while `fetchLivesByGroup` gets a `linkedPage`; the two lists
 * can't share their paging code.
 */
export const fetchLiveSearch = (query: DiscoverQuery) =>
  api
    .expecting(numberedPage(post))
    .search('/api/live-fitting-room/search-live-shopping-shows/v1', query);

/**
 * Sends no page or filter, so the server's defaults decide which groups come back.
 */
export const fetchLiveGroups = () =>
  api.expecting(numberedPage(liveGroup)).get('/api/live-fitting-room/group/search/v1');

/**
 * `nextPageParams` goes into the URL through `withPage` and must stay out of `query`, or it would
 * also be sent as a parameter of its own. As typed, nothing else remains in `query`.
 */
export const fetchLivesByGroup = ({
  liveGroupId,
  nextPageParams,
  ...query
}: {
  liveGroupId: string;
  /**
   * Null, undefined and a string are all handed to `withPage` unchanged, so the first page needs
   * no special case here.
   */
  nextPageParams?: string | null;
}) =>
  api
    .expecting(linkedPage(post))
    .get(withPage(path`/api/live-fitting-room/by-group/${liveGroupId}/v1`, nextPageParams), query);

/** Whether any show is on air. */
export const fetchLiveButton = (query?: object) =>
  api.expecting(onlineAnswer).get('/api/live-fitting-room/feed/watch-live-for-feed/v3', query);

/** `scheduledOn`, in milliseconds, only for a show that starts later. */
export const createLive = (show: { photo: MediaFile; title: string; scheduledOn?: number }) =>
  postForm(post, '/api/live-fitting-room/v1', convertToFormData(show));

/**
 * The body is everything but `liveId`. As `products` is required, a change of title alone still
 * has to send the products: `{ liveId, products, title }` puts `{ products, title }`.
 */
export const updateLive = ({
  liveId,
  ...show
}: {
  liveId: LiveShowId;
  /**
   * Objects with an `id`, unlike the bare ids that `updateLiveProducts` takes.
   */
  products: { id: ProductSizeId }[];
  title?: string;
  scheduledOn?: number;
}) => api.expecting(inData(post)).put(path`/api/live-fitting-room/${liveId}/v1`, show);

/**
 * Answers with the list of products in the show, not with the post as `updateLive` does, so a
 * caller can't replace its copy of the show with the answer.
 */
export const updateLiveProducts = ({
  liveId,
  ...body
}: {
  liveId: LiveShowId;
  products: ProductSizeId[];
}) =>
  api
    .expecting(listInData(productInShow))
    .put(path`/social/live-shows/${liveId}/products/v1`, body);

/**
 * As typed, nothing is left beside the id, so the body is an empty object.
 */
export const scheduleLive = ({ liveId, ...body }: { liveId: LiveShowId }) =>
  api.expecting(inData(post)).post(path`/api/live-fitting-room/${liveId}/schedule/v1`, body);

/**
 * Only `channelType` is sent in the body; the id is in the path.
 */
export const publishLive = ({
  liveId,
  ...body
}: {
  liveId: LiveShowId;
  channelType: LiveChannelType;
}) => api.expecting(inData(post)).post(path`/api/live-fitting-room/${liveId}/publish/v1`, body);

/**
 * Call this before the stream starts and note when the answer arrives, as `connectionDeltaInMs`
 * counts from there. An answer at 1,000 ms and a stream that starts at 3,500 ms give 2,500.
 */
export const willBroadcast = (id: LiveShowId) =>
  api.expecting(inData(post)).post(path`/api/live-fitting-room/${id}/will-broadcast/v1`);

/** `connectionDeltaInMs`: from the server's answer to `willBroadcast` to the stream's start. */
export const broadcastStarted = ({
  liveId,
  connectionDeltaInMs,
}: {
  liveId: LiveShowId;
  connectionDeltaInMs: number;
}) =>
  api.expecting(inData(post)).post(path`/api/live-fitting-room/${liveId}/is-broadcasting/v1`, {
    connectionDeltaInMs,
  });

export const finishLive = (id: LiveShowId) =>
  api.expecting(inData(post)).post(path`/api/live-fitting-room/${id}/finish/v1`);

/**
 * Takes an object, where `finishLive` takes the bare id, and names no shape for the answer.
 */
export const deleteLive = ({ liveId }: { liveId: LiveShowId }) =>
  api.delete(path`/api/live-fitting-room/${liveId}/v1`);

/** The product that the host talks about from now on. */
export const setReviewingProduct = ({
  liveId,
  payload,
}: {
  liveId: LiveShowId;
  payload: { id: ProductSizeId; videoTimestamp: number };
}) => api.post(path`/api/live-fitting-room/${liveId}/reviewProduct/v1`, payload);

/** The newest, those before `last`, or those of a stretch of the show in milliseconds. */
type MomentsQuery = {
  /**
   * Sent under this very name, as the query goes out whole; renaming it to `liveId` would change
   * the request.
   */
  fittingRoomId: LiveShowId;
  limit?: number;
  last?: string;
  /**
   * With `timestampTo`, bounds a stretch: 60000 and 90000 ask for the second minute's first half.
   */
  timestampFrom?: number;
  timestampTo?: number;
};

/**
 * The show's id travels in the body here, since the path has no place for it.
 */
export const addLiveComment = (comment: { fittingRoomId: LiveShowId; body: string }) =>
  api.expecting(liveComment).post('/api/live-fitting-room/comments/v1', comment);

export const fetchLiveComments = (query: MomentsQuery) =>
  api.expecting(page(liveComment)).get('/api/live-fitting-room/comments/search/v1', query);

/**
 * No shape is named for the answer, so a caller that needs the stored reaction reads it with
 * `fetchLiveReaction`.
 */
export const addLiveReaction = (reaction: { fittingRoomId: LiveShowId; type: 'Like' }) =>
  api.post('/api/live-fitting-room/reactions/v1', reaction);

/**
 * Shares its query type with `fetchLiveComments`, so one query can fetch both for the same stretch
 * of a show.
 */
export const fetchLiveReaction = (query: MomentsQuery) =>
  api.expecting(page(liveReaction)).get('/api/live-fitting-room/reactions/search/v1', query);

/**
 * The contacts are sent along with the phrase on each call, not uploaded once beforehand.
 */
export const searchLiveFriends = (search: { searchPhrase: string; phoneBook: PhoneContact[] }) =>
  api
    .expecting(liveFriendsAnswer)
    .search('/api/live-fitting-room/invite-friends/search/v2', search);

export const inviteLiveFriends = (invitation: LiveInvitation) =>
  api.post('/api/live-fitting-room/invite-friends/v1', invitation);

/** Tells a show that the customer shared it. */
export const notifyLiveShared = (body: { fittingRoomId: LiveShowId }) =>
  api.post('/api/live-fitting-room/comments/share/v1', body);

/** Asks for a notification when the show starts. */
export const notifyMeLive = (id: LiveShowId) =>
  api.post(path`/social/live-shows/${id}/notifications/register`, {});

/**
 * Takes a list, so several activities can be reported in one request.
 */
export const liveViewStatistics = (body: { activities: LiveViewActivity[] }) =>
  api.post('/api/live-fitting-room/activities/v1', body);
