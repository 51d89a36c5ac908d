import { t } from '@/i18n/t';
import { isToday, isYesterday, parseISO } from '@/utils/dates';

/** "added Today", "added March 05, 2023". */
export const formatPostCreatedDate = (createdAt: string | undefined) => {
  const day = createdAt ? parseISO(createdAt) : new Date(Number.NaN);
  if (!createdAt || Number.isNaN(day.getTime())) {
    return '';
  }
  if (isToday(createdAt)) {
    return t('post.addedDate', { date: t('date.today') });
  }
  if (isYesterday(createdAt)) {
    return t('post.addedDate', { date: t('date.yesterday') });
  }
  // Formatted with `Intl`, to keep date-fns and its month names out of the entry bundle.
  const date = day.toLocaleDateString('en-US', { month: 'long', day: '2-digit', year: 'numeric' });
  return t('post.addedDate', { date });
};
