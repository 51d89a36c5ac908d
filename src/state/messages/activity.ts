import type { ActivityRecord } from '@/api/records/notification';
import { isRecord } from '@/utils/equality';
import { postSchema, productSchema, userSchema } from '../entities/schemas';

/** The records in an activity's `data`. */
export const activityEntities = {
  user: userSchema,
  posts: [postSchema],
  post: postSchema,
  votedSample: [userSchema],
  item: productSchema,
} as const;

const toText = (value: unknown) => (typeof value === 'string' ? value : undefined);
const toNumber = (value: unknown) => (typeof value === 'number' ? value : undefined);
const toIds = (value: unknown) =>
  Array.isArray(value) ? value.flatMap(id => toText(id) ?? []) : [];
const toFields = (value: unknown) => (isRecord(value) ? value : {});

const readData = (value: unknown) => {
  const data = toFields(value);
  const action = toFields(data.action);
  return {
    user: toText(data.user),
    post: toText(data.post),
    posts: toIds(data.posts),
    votedSample: toIds(data.votedSample),
    voted: toNumber(data.voted),
    item: toText(data.item),
    sizelessSku: toText(data.sizelessSku),
    fittingRoom: toText(data.fittingRoom),
    requestId: toText(data.requestId),
    followRequestStatus: toText(data.followRequestStatus),
    commentId: toText(data.commentId),
    commentAuthorsCount: toNumber(data.commentAuthorsCount),
    action: {
      title: toText(action.title),
      name: toText(action.name),
      label: toText(action.label),
      shareHash: toText(action.shareHash),
    },
  };
};

/** A notification with ids in place of its records. What is misshapen counts as absent. */
export type Activity = Omit<ActivityRecord, 'data'> & { data: ReturnType<typeof readData> };

export const readActivity = (stored: unknown): Activity => {
  const { id, type, read, createdAt, refreshedAt, data } = toFields(stored);
  return {
    id: String(id),
    type: toText(type) ?? '',
    read: read === true,
    createdAt: toText(createdAt) ?? '',
    refreshedAt: toText(refreshedAt) ?? '',
    data: readData(data),
  };
};
