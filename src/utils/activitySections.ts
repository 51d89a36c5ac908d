import { isThisWeek, isToday } from './dates';

/**
 * The date sections of the notification centre. An activity stands in the first one that its date
 * matches, and in the last one when none does.
 */
export const ACTIVITY_SECTION_TYPES = {
  TODAY: { title: 'Today', match: isToday },
  THIS_WEEK: { title: 'This week', match: isThisWeek },
  EARLIER: { title: 'Earlier' },
} as const;
