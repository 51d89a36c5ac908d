import { isEquals } from '@/utils/equality';
import { createLocalSlice } from '../kit';

/** A short message that is shown over whatever is on screen, and fades by itself. */
export type Notice = {
  title?: string;
  body?: string;
  icon?: 'FAILED' | 'LOCKED' | 'UPDATE' | 'EMAIL';
  image?: { uri: string };
  /** The customer pressed the close button. */
  onPress?: () => void;
  /** The customer pressed the notice itself. */
  onNotificationPress?: () => void;
  /** Milliseconds until it fades; 3000 when absent. */
  slideOutTime?: number;
};

/** The notice that waits to be shown. There is no queue: the newest takes the place of the others. */
export const notifications = createLocalSlice('notifications', {
  initialState: { notif: null as Notice | null },
  actions: {
    show: ({ notif }, notice: Notice) => (isEquals(notif, notice) ? undefined : { notif: notice }),
    /** Only the notice that was shown goes: another may have come meanwhile. */
    clean: ({ notif }, shown: Notice) => (isEquals(notif, shown) ? { notif: null } : undefined),
  },
  selectors: { selectNewNotification: ({ notif }) => notif },
});

export const showNotice = (notice: Notice) => notifications.creators.show(notice);
