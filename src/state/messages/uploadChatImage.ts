import { liveChatImageUpload } from '@/api/endpoints/chat';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Sends a photo to the stylist. It comes back over the socket, as every message does. */
export const uploadChatImage = createFetchSlice('uploadChatImage', {
  createEpics: types => createFetchEpics({ types, endpoint: liveChatImageUpload }),
  actions: { setLoading: () => ({ loading: true }) },
});
