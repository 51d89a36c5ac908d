import type { ActivityRecord } from '@/api/records/messages';
import { liveSchema, postSchema, productSchema, userSchema } from '../entities/schemas';
import type { Stored } from '../kit/normalize';

/** The records in an activity's `data`, but for its show. */
export const activityEntities = {
  user: userSchema,
  posts: [postSchema],
  post: postSchema,
  votedSample: [userSchema],
  item: productSchema,
} as const;

export const activityLayout = { data: { ...activityEntities, fittingRoom: liveSchema } } as const;

/** A notification with ids in place of its records. */
export type Activity = Stored<ActivityRecord, typeof activityLayout>;
