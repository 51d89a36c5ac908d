import type { LiveShowId } from '@/api/records/live';

// What requests about a show change and read.

export const getShowSubject = (liveId: LiveShowId) => `posts/${liveId}`;

type InRoom = { fittingRoomId: LiveShowId };

export const getChatSubject = ({ fittingRoomId }: InRoom) => `liveChat/${fittingRoomId}`;
