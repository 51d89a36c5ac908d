import { useMountEffect } from '@/hooks/core/lifecycle';
import { ActivityList } from './ActivityList';
import { NotificationCenterHeader } from './NotificationCenterHeader';
import { useMarkAllRead } from './useMarkAllRead';
import { useHandleCommentsDeeplink } from './useNavigateToComments';

/** What happened around the customer. The app-wide services keep its first page fresh. */
export default function NotificationCenter() {
  useHandleCommentsDeeplink();
  useMountEffect(useMarkAllRead());
  return (
    <NotificationCenterHeader>
      <ActivityList />
    </NotificationCenterHeader>
  );
}
