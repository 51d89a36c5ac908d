import { useAction } from '@/hooks/core/store';
import { notificationCenterMarkAllAsRead } from '@/state/messages/notificationMarks';

export const useMarkAllRead = (): (() => void) =>
  useAction(notificationCenterMarkAllAsRead.creators.fetch);
