import { memo } from 'react';
import {
  ACTIVITY_TYPES,
  MAGIC_ACTIVITY_TYPES,
  WAIT_LIST_ACTIVITY_TYPES,
} from '@/config/notificationActivities';
import type { Activity } from '@/state/messages/activity';
import { GenericActivity } from './GenericActivity';
import { MagicActivity } from './MagicActivity';
import { UserActivity } from './UserActivity';
import { WaitListActivity } from './WaitListActivity';

/** The row of an entry's kind. A kind that the app doesn't know is drawn as somebody's doing. */
export const ActivityRow = memo(function ActivityRow(activity: Activity) {
  const { type } = activity;
  if (WAIT_LIST_ACTIVITY_TYPES.includes(type)) {
    return <WaitListActivity {...activity} />;
  }
  if (type === ACTIVITY_TYPES.GENERIC) {
    return <GenericActivity {...activity} />;
  }
  return MAGIC_ACTIVITY_TYPES.includes(type) ? (
    <MagicActivity {...activity} />
  ) : (
    <UserActivity {...activity} />
  );
});
