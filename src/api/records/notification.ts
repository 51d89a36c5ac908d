import type { LiveShowRecord } from './live';
import type { PostRecord } from './post';
import type { ProductRecord } from './product';
import type { UserRecord } from './user';

/** Something that happened and that the customer is told of. */
export type ActivityRecord = {
  id: string;
  /** "follow", "gaveVote", "generic" and so on: it decides which of `data` there is. */
  type: string;
  read: boolean;
  createdAt: string;
  refreshedAt: string;
  data: {
    user?: UserRecord;
    post?: PostRecord;
    posts?: PostRecord[];
    votedSample?: UserRecord[];
    voted?: number;
    item?: ProductRecord;
    sizelessSku?: string;
    fittingRoom?: LiveShowRecord;
    requestId?: string;
    /** "accepted" once the request was. */
    followRequestStatus?: string;
    commentId?: string;
    commentAuthorsCount?: number;
    /** Texts of the server's own. */
    action?: { title?: string; name?: string; label?: string; shareHash?: string };
  };
};

export type NotificationsAnswer = {
  data: ActivityRecord[];
  meta?: { unreadCount?: number; isLast?: boolean };
};
