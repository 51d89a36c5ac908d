import { weakMapMemoize } from 'reselect';
import type { PostId } from '@/api/records/posts';
import { getIsNetworkError } from '@/api/responses';
import {
  actionType,
  createLocalSlice,
  type ErrorAction,
  type FetchAction,
  type ResultAction,
} from '../kit';

type Clip = {
  /** The product that the clip reviews. An item has one clip at most. */
  itemId: string;
  uri: string;
  /** Bytes. */
  size: number;
  /** Seconds. */
  duration: number;
  audioChannel: boolean;
};

export type ReviewUploadItem = Clip & {
  /** The upload that was started last. */
  uploadId?: string;
  /** Failed tries so far. */
  attempt?: number;
  /** Set once the clip is uploaded. */
  postId?: PostId;
};

type Queue = readonly ReviewUploadItem[];

type State = {
  /** A list: an object would put ids that are whole numbers first, whenever they were added. */
  queue: Queue;
  /** The clip whose progress was last reported, in percent. */
  uploadingItem: { itemId: string | null; progress: number };
  /** Clips to be deleted on the server, until it has answered. It may have published them. */
  deletions: readonly PostId[];
};

type About<Fields = unknown> = { itemId: string } & Fields;

const initialState: State = {
  queue: [],
  uploadingItem: { itemId: null, progress: 0 },
  deletions: [],
};

const find = ({ queue }: State, itemId: string | null | undefined) =>
  queue.find(entry => entry.itemId === itemId);

/** Changes nothing for an item that is not queued. */
const change = (state: State, itemId: string, fields: Partial<ReviewUploadItem>) => ({
  queue: find(state, itemId)
    ? state.queue.map(entry => (entry.itemId === itemId ? { ...entry, ...fields } : entry))
    : state.queue,
});

const endProgress = ({ uploadingItem }: State, itemId: string) =>
  uploadingItem.itemId === itemId && { uploadingItem: initialState.uploadingItem };

const endDeletion = ({ deletions }: State, ended: readonly PostId[] = []) => ({
  deletions: deletions.filter(id => !ended.includes(id)),
});

const getItemsIds = weakMapMemoize((queue: Queue) => queue.map(({ itemId }) => itemId));
const getPostsIds = weakMapMemoize((queue: Queue) => queue.flatMap(({ postId }) => postId ?? []));

/** The clips of a review, from the cut until it is published or called off. They outlive a restart. */
export const reviewUpload = createLocalSlice('reviewUpload', {
  initialState,
  // Two windows with the same clips would upload each of them twice, and one could delete what the other
  // has published.
  persisted: { except: ['uploadingItem'], windows: 'own' },
  actions: {
    addToUpload: (state, { itemId, uri, size, duration, audioChannel }: Clip) => {
      const clip = { itemId, uri, size, duration, audioChannel };
      const replaced = find(state, itemId);
      return {
        queue: replaced
          ? state.queue.map(entry => (entry === replaced ? clip : entry))
          : [...state.queue, clip],
        ...endProgress(state, itemId),
      };
    },
    startUpload: (state, { itemId, uploadId }: About<{ uploadId: string }>) =>
      change(state, itemId, { uploadId }),
    setProgress: (state, { itemId, progress }: About<{ progress: number }>) =>
      find(state, itemId) && { uploadingItem: { itemId, progress } },
    tryReupload: (state, { itemId }: About) => ({
      ...change(state, itemId, { attempt: (find(state, itemId)?.attempt ?? 0) + 1 }),
      ...(state.uploadingItem.itemId === itemId && { uploadingItem: { itemId, progress: 0 } }),
    }),
    setUploaded: (state, { itemId, postId }: About<{ postId: PostId }>) => ({
      ...change(state, itemId, { postId }),
      ...endProgress(state, itemId),
    }),
    eraseUpload: (state, { itemId }: About) =>
      find(state, itemId) && {
        queue: state.queue.filter(entry => entry.itemId !== itemId),
        ...endProgress(state, itemId),
      },
    reset: ({ deletions }) => ({ ...initialState, deletions }),
  },
  reactions: {
    // A clip that was recorded while the review was on its way is not part of it, and stays.
    [actionType('createReview', 'setData')]: (
      { queue },
      { request }: ResultAction<unknown, { posts: PostId[] }>,
    ) => ({
      queue: queue.filter(({ postId }) => !postId || !request.payload.posts.includes(postId)),
    }),
    [actionType('deleteAdvicePost', 'fetch')]: (
      { deletions },
      { payload }: Required<FetchAction<PostId[]>>,
    ) => ({ deletions: [...new Set([...deletions, ...payload.data])] }),
    [actionType('deleteAdvicePost', 'setData')]: (
      state,
      { request }: ResultAction<unknown, PostId[]>,
    ) => endDeletion(state, request.payload),
    [actionType('deleteAdvicePost', 'setError')]: (
      state,
      { payload, request }: ErrorAction<PostId[]>,
    ) => (getIsNetworkError(payload) ? undefined : endDeletion(state, request.payload?.data)),
  },
  selectors: {
    selectList: ({ queue }) => queue,
    selectDeletions: ({ deletions }) => deletions,
    selectItemsIds: ({ queue }) => getItemsIds(queue),
    selectPostsIds: ({ queue }) => getPostsIds(queue),
    selectHasAnyUpload: ({ queue }) => queue.length > 0,
    selectAllUploaded: ({ queue }) => queue.every(({ postId }) => postId),
    selectUploadItemId: ({ queue, uploadingItem }) =>
      uploadingItem.itemId ?? queue.find(({ postId }) => !postId)?.itemId,
    selectTotalProgress: ({ queue, uploadingItem }) =>
      queue.length === 0
        ? 0
        : Math.trunc(
            100 * ((getPostsIds(queue).length + uploadingItem.progress / 100) / queue.length),
          ),
    selectItem: find,
    selectHasItem: (state, itemId: string | undefined) => find(state, itemId) !== undefined,
    selectItemAttempt: (state, itemId: string | undefined) => find(state, itemId)?.attempt ?? 0,
    selectItemUri: (state, itemId: string | undefined) => find(state, itemId)?.uri,
    selectItemDuration: (state, itemId: string | undefined) => find(state, itemId)?.duration,
    selectItemUploadId: (state, itemId: string | undefined) => find(state, itemId)?.uploadId,
    selectItemPostId: (state, itemId: string | undefined) => find(state, itemId)?.postId,
    selectItemUploaded: (state, itemId: string | undefined) => Boolean(find(state, itemId)?.postId),
    selectItemProgressAngle: (state, itemId: string) => {
      if (state.uploadingItem.itemId === itemId) {
        return Math.trunc(360 * (state.uploadingItem.progress / 100));
      }
      return find(state, itemId)?.postId ? 360 : 0;
    },
  },
});
