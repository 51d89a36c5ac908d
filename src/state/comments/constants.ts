/** The moderation status of a new comment that nobody sees yet. */
export const STATUS_AWAITING_ACCEPT = 'AwaitingMandatoryAccept';

export const TAG_DATA_TYPES = { user: 'user', brand: 'brand' } as const;

export const COMMENT_ITEM_TYPE = { COMMENT: 'comment', REPLY: 'reply' } as const;
