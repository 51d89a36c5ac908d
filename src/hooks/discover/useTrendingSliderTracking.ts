import { useRef } from 'react';
import type { SortValue } from '@/api/records/discover';
import { useRouteParams } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import { useEffectTracking, useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';

/** Reports each drag of a row, and with "View All" how many came before it. */
export const useTrendingSliderTracking = (type: string, sort: SortValue | undefined) => {
  const context = useRouteParams()?.context ?? TRACKING_CONTEXT.DISCOVER_TRENDING;
  const trackTap = useTappedEvent();
  const drags = useRef(0);
  const onScrollBeginDrag = useEvent(() => {
    drags.current += 1;
    trackTap(ACTION_NAMES.SLIDE_TRENDING_ITEM, { type, sort, context });
  });
  const trackMorePressed = useEffectTracking<void>(() => {
    const swipesCount = drags.current;
    drags.current = 0;
    trackTap(ACTION_NAMES.TRENDING_MORE_TAPPED, { type, sort, context, swipesCount });
  });
  return { onScrollBeginDrag, trackMorePressed };
};
