import type { LiveShowId } from '@/api/records/live';
import type { Subject } from '../kit';

// For `changes` and `reads` of the requests about a show.

export const getShowSubject = (liveId: LiveShowId): Subject => `posts/${liveId}`;

type InRoom = { fittingRoomId: LiveShowId };

export const getChatSubject = ({ fittingRoomId }: InRoom): Subject => `liveChat/${fittingRoomId}`;
