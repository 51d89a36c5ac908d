import { IS_ANDROID } from '@/config/build';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { live } from '@/state/live/live';

/** Milliseconds without a tap after which a tile opens its show again. */
const QUIET_TIME = IS_ANDROID ? 2000 : 1000;

/** Opens a show: a host's own in the recorder, else in a pager over the list that it stands in. */
export const useNavigateToLive = (
  liveId: string | undefined,
  context: string,
  shopGroupKey?: string,
  liveGroupId?: string,
) => {
  const { navigate } = useNavigation();
  const owner = useRouteParams()?.userId;
  const userId = typeof owner === 'string' ? owner : undefined;
  const canHost = useSelectorFor(live.selectors.selectCanRedirectToStreamer, liveId);
  // The recorder would wait in vain: a planned show gets its channel when the host starts it.
  const isPlanned = useSelectorFor(live.selectors.selectIsScheduled, liveId);
  const viewer = liveGroupId
    ? 'LiveGroupPreview'
    : shopGroupKey
      ? 'LiveSearchPreview'
      : 'StreamViewer';
  const routeName = canHost && !isPlanned ? 'StreamRecorder' : viewer;
  return useDebounceCallback(
    () =>
      navigate({
        routeName,
        key: `${liveId}${routeName}`,
        params: { userId, context, liveId, liveGroupId, shopGroupKey, postId: liveId },
      }),
    [liveId, routeName, context, shopGroupKey, liveGroupId, userId],
    QUIET_TIME,
  );
};
