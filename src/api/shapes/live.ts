import type {
  LiveCommentRecord,
  LiveFriendsAnswer,
  LiveGroupRecord,
  LiveReactionRecord,
} from '../records/live';
import { user } from './content';
import { phoneContact } from './people';
import { date, flag, keyed, listOrEmpty, needed, number, or, record, text } from './shape';

export const onlineAnswer = record<{ hasShowOnline?: boolean }>({ hasShowOnline: flag });

export const liveGroup = keyed<LiveGroupRecord>({
  name: text,
  imageUrl: text,
  blurHash: text,
  hasShowOnline: flag,
});

const momentFields = {
  id: needed(text),
  fittingRoom: needed(record<{ id: string }>({ id: needed(text) })),
  createdAt: or(date, ''),
  videoTimestamp: number,
};

export const liveComment = record<LiveCommentRecord>({
  ...momentFields,
  type: or(text, 'Comment'),
  body: text,
  user: record({ name: text, picture: text, blurHash: text }),
  item: record({ id: needed(text), image: text, sizelessSku: text, blurHash: text }),
});

export const liveReaction = record<LiveReactionRecord>({
  ...momentFields,
  id: or(text, ''),
  authorId: text,
});

export const liveFriendsAnswer = record<LiveFriendsAnswer>({
  connected: listOrEmpty(user),
  mivoUsers: listOrEmpty(user),
  notOnPlatform: listOrEmpty(phoneContact),
});
