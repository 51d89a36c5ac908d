import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { liveReviewProduct } from '@/state/live/hostRequests';
import { live } from '@/state/live/live';
import { parseISO } from '@/utils/dates';

/** Tells the viewers which product the host turns to. False before the broadcast has started. */
export const useMarkProduct = (liveId: string) => {
  const startedAt = useSelectorFor(live.selectors.selectStreamerStartedBroadcastAt, liveId);
  const send = useAction(liveReviewProduct.creators.fetch);
  return useEvent((id: string) => {
    if (!startedAt) {
      return false;
    }
    const videoTimestamp = Date.now() - parseISO(startedAt).getTime();
    send({ data: { liveId, payload: { id, videoTimestamp } }, showErrorNotification: true });
    return true;
  });
};
