import type { LiveShowId } from '@/api/records/live';

// For `changes` and `reads` of the requests about a show.

export const getShowSubject = (liveId: LiveShowId) => `posts/${liveId}`;

type InRoom = { fittingRoomId: LiveShowId };

export const getChatSubject = ({ fittingRoomId }: InRoom) => `liveChat/${fittingRoomId}`;
