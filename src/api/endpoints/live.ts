import type { MediaFile } from '@/platform/formFile/types';
import { api, convertToFormData, path, postForm, withPage } from '../client';
import type { Done, LinkedPage, NumberedPage, Page } from '../records/common';
import type { DiscoverQuery } from '../records/discover';
import type {
  LiveChannelType,
  LiveCommentRecord,
  LiveFriendsAnswer,
  LiveGroupRecord,
  LiveInvitation,
  LiveReactionRecord,
  LiveShowAnswer,
  LiveShowId,
  LiveShowRecord,
  LiveViewActivity,
  ProductInShow,
} from '../records/live';
import type { ProductSizeId } from '../records/product';
import type { PhoneContact } from '../records/user';

/** Refused with "LR002" when there is no such show. */
export const fetchLive = (id: LiveShowId) =>
  api.get<LiveShowAnswer>(path`/api/live-fitting-room/${id}/v1`);

export const fetchStreamByHash = (hash: string) =>
  api.get<LiveShowAnswer>(path`/api/live-fitting-room/by-hash/${hash}/v1`);

export const fetchLiveSearch = (query: DiscoverQuery) =>
  api.post<NumberedPage<LiveShowRecord>>(
    '/api/live-fitting-room/search-live-shopping-shows/v1',
    query,
  );

export const fetchLiveGroups = () =>
  api.get<NumberedPage<LiveGroupRecord>>('/api/live-fitting-room/group/search/v1');

export const fetchLivesByGroup = ({
  liveGroupId,
  nextPageParams,
  ...query
}: {
  liveGroupId: string;
  nextPageParams?: string | null;
}) =>
  api.get<LinkedPage<LiveShowRecord>>(
    withPage(path`/api/live-fitting-room/by-group/${liveGroupId}/v1`, nextPageParams),
    query,
  );

/** Whether any show is on air. */
export const fetchLiveButton = (query?: object) =>
  api.get<{ hasShowOnline?: boolean }>('/api/live-fitting-room/feed/watch-live-for-feed/v3', query);

/** `scheduledOn`, in milliseconds, only for a show that starts later. */
export const createLive = (show: { photo: MediaFile; title: string; scheduledOn?: number }) =>
  postForm<LiveShowRecord>('/api/live-fitting-room/v1', convertToFormData(show));

export const updateLive = ({
  liveId,
  ...show
}: {
  liveId: LiveShowId;
  products: { id: ProductSizeId }[];
  title?: string;
  scheduledOn?: number;
}) => api.put<LiveShowAnswer>(path`/api/live-fitting-room/${liveId}/v1`, show);

export const updateLiveProducts = ({
  liveId,
  ...body
}: {
  liveId: LiveShowId;
  products: ProductSizeId[];
}) => api.put<{ data: ProductInShow[] }>(path`/social/live-shows/${liveId}/products/v1`, body);

export const scheduleLive = ({ liveId, ...body }: { liveId: LiveShowId }) =>
  api.post<LiveShowAnswer>(path`/api/live-fitting-room/${liveId}/schedule/v1`, body);

export const publishLive = ({
  liveId,
  ...body
}: {
  liveId: LiveShowId;
  channelType: LiveChannelType;
}) => api.post<LiveShowAnswer>(path`/api/live-fitting-room/${liveId}/publish/v1`, body);

export const willBroadcast = (id: LiveShowId) =>
  api.post<LiveShowAnswer>(path`/api/live-fitting-room/${id}/will-broadcast/v1`);

/** `connectionDeltaInMs`: from the server's answer to `willBroadcast` to the stream's start. */
export const broadcastStarted = ({
  liveId,
  connectionDeltaInMs,
}: {
  liveId: LiveShowId;
  connectionDeltaInMs: number;
}) =>
  api.post<LiveShowAnswer>(path`/api/live-fitting-room/${liveId}/is-broadcasting/v1`, {
    connectionDeltaInMs,
  });

export const finishLive = (id: LiveShowId) =>
  api.post<LiveShowAnswer>(path`/api/live-fitting-room/${id}/finish/v1`);

export const deleteLive = ({ liveId }: { liveId: LiveShowId }) =>
  api.delete<Done>(path`/api/live-fitting-room/${liveId}/v1`);

/** The product that the host talks about from now on. */
export const setReviewingProduct = ({
  liveId,
  payload,
}: {
  liveId: LiveShowId;
  payload: { id: ProductSizeId; videoTimestamp: number };
}) => api.post<Done>(path`/api/live-fitting-room/${liveId}/reviewProduct/v1`, payload);

/** The newest, those before `last`, or those of a stretch of the show in milliseconds. */
type MomentsQuery = {
  fittingRoomId: LiveShowId;
  limit?: number;
  last?: string;
  timestampFrom?: number;
  timestampTo?: number;
};

export const addLiveComment = (comment: { fittingRoomId: LiveShowId; body: string }) =>
  api.post<LiveCommentRecord>('/api/live-fitting-room/comments/v1', comment);

export const fetchLiveComments = (query: MomentsQuery) =>
  api.get<Page<LiveCommentRecord>>('/api/live-fitting-room/comments/search/v1', query);

export const addLiveReaction = (reaction: { fittingRoomId: LiveShowId; type: 'Like' }) =>
  api.post<Done>('/api/live-fitting-room/reactions/v1', reaction);

export const fetchLiveReaction = (query: MomentsQuery) =>
  api.get<Page<LiveReactionRecord>>('/api/live-fitting-room/reactions/search/v1', query);

export const searchLiveFriends = (search: { searchPhrase: string; phoneBook: PhoneContact[] }) =>
  api.post<LiveFriendsAnswer>('/api/live-fitting-room/invite-friends/search/v2', search);

export const inviteLiveFriends = (invitation: LiveInvitation) =>
  api.post<Done>('/api/live-fitting-room/invite-friends/v1', invitation);

/** Tells a show that the customer shared it. */
export const notifyLiveShared = (body: { fittingRoomId: LiveShowId }) =>
  api.post<Done>('/api/live-fitting-room/comments/share/v1', body);

/** Asks for a notification when the show starts. */
export const notifyMeLive = (id: LiveShowId) =>
  api.post<Done>(path`/social/live-shows/${id}/notifications/register`, {});

export const liveViewStatistics = (body: { activities: LiveViewActivity[] }) =>
  api.post<Done>('/api/live-fitting-room/activities/v1', body);
