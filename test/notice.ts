import type { AppState } from '@/state/kit';
import { notifications } from '@/state/shell/notifications';

/** The notice that the app was last asked to show. */
export const noticeOf = (store: { getState(): AppState }) =>
  notifications.selectors.selectNewNotification(store.getState());
