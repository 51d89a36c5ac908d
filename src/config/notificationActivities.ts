/** Points; every row of the notification centre is this high. */
export const ACTIVITY_HEIGHT = 64;
export const AVATAR_SIZE = 32;

/** What an activity of the notification centre tells, as the server names it. */
export const ACTIVITY_TYPES = {
  FOLLOW: 'follow',
  CHAT: 'chat',
  GAVE_VOTE: 'gaveVote',
  UPLOAD_LOOKS: 'uploadLooks',
  ASK_OPINION: 'askOpinion',
  JUST_JOIN: 'justJoined',
  WANT_FOLLOW: 'wantFollow',
  NEW_COMMENT: 'newCommentForPost',
  TAGGED_COMMENT: 'userTaggedOnComment',
  REPLY_COMMENT: 'newReplyForComment',
  WAIT_LIST_ITEM_IS_ON_STOCK: 'waitListedProductItemIsInStock',
  IS_STREAMING: 'streamIsLive',
  INVITED_TO_STREAM: 'invitedToFittingRoom',
  MAGIC_POST: 'magicPost',
  MAGIC_USER: 'magicUser',
  MAGIC_ITEM: 'magicItem',
  MAGIC_STREAM: 'magicStream',
  MAGIC_TEXT: 'magicText',
  MAGIC_ACTION: 'magicAction',
  GENERIC: 'generic',
} as const;

export type ActivityType = (typeof ACTIVITY_TYPES)[keyof typeof ACTIVITY_TYPES];

export const WAIT_LIST_ACTIVITY_TYPES: readonly string[] = [
  ACTIVITY_TYPES.WAIT_LIST_ITEM_IS_ON_STOCK,
];

/** Activities whose row the server composes. */
export const MAGIC_ACTIVITY_TYPES: readonly string[] = [
  ACTIVITY_TYPES.MAGIC_POST,
  ACTIVITY_TYPES.MAGIC_USER,
  ACTIVITY_TYPES.MAGIC_ITEM,
  ACTIVITY_TYPES.MAGIC_STREAM,
  ACTIVITY_TYPES.MAGIC_TEXT,
  ACTIVITY_TYPES.MAGIC_ACTION,
];
