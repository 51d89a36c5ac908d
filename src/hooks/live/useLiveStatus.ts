import { useIsFocused } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { isFuture, parseISO } from '@/utils/dates';
import { formatDistanceToNowStrict } from '@/utils/dateTexts';

const { selectIsOnline, selectScheduledOn, selectPublishedAt, selectStreamEnded, selectIsVod } =
  live.selectors;

/** A show that was held early keeps its planned date, but is no longer to come. */
const selectPlannedStart = (state: AppState, liveId: string | undefined) =>
  selectStreamEnded(state, liveId) || selectIsVod(state, liveId)
    ? undefined
    : selectScheduledOn(state, liveId);

const getDistance = (date: string | undefined) =>
  date ? formatDistanceToNowStrict(parseISO(date)) : '';

/** "LIVE" or "in 3 days", and null for a show that is neither on air nor ahead. */
export const useNoPastLiveStatus = (liveId: string | undefined, onlineLabel = t('stream.live')) => {
  // No timer runs: the distance is measured anew whenever the screen comes to the front.
  useIsFocused();
  const online = useSelectorFor(selectIsOnline, liveId);
  const scheduledOn = useSelectorFor(selectPlannedStart, liveId);
  const upcoming =
    scheduledOn && isFuture(parseISO(scheduledOn))
      ? t('stream.scheduledOnTime', { time: getDistance(scheduledOn) })
      : null;
  return [online, online ? onlineLabel : upcoming] as const;
};

/** Whether a show is on, and its label: "2 hours ago" for a past show, empty without any date. */
export const useLiveStatus = (liveId: string | undefined, onlineLabel?: string) => {
  const [online, label] = useNoPastLiveStatus(liveId, onlineLabel);
  const publishedAt = useSelectorFor(selectPublishedAt, liveId);
  const scheduledOn = useSelectorFor(selectScheduledOn, liveId);
  const time = getDistance(publishedAt ?? scheduledOn);
  return [online, label ?? (time && t('stream.publishedAtTime', { time }))] as const;
};
