/*
 * Turns the search data that came with a product into a click report, and sends nothing when that
 * data is missing or empty.
 */
import type { SearchInsights } from '@/api/records/common';
import { useAppSelector } from '@/hooks/core/store';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { trackHelpers } from '@/platform/analytics/trackHelpers';
import { hasSearchInsights, reportSearchClick } from '@/platform/searchInsights';
import { auth } from '@/state/account/auth';

/** Tells the search service which of its results was opened, once the tap has had its effect. */
export const useTrack = (insights: SearchInsights | null | undefined): (() => void) => {
  const userId = useAppSelector(auth.selectors.selectUserId);
  return useEffectTracking<void>(async () => {
    if (!hasSearchInsights() || !insights || Object.keys(insights).length === 0) {
      return;
    }
    // The session id is taken out so that it isn't sent along with `others`. The id and position
    // go into lists: position 3 becomes `[3]`, a missing one `[]`.
    const { objectID, position, searchSessionId: _session, ...others } = insights;
    // The anonymous id is fetched only when there is no user id.
    await reportSearchClick({
      userToken: userId ?? (await trackHelpers.getAnonymousId()),
      eventName: 'Product Clicked',
      objectIDs: objectID === undefined ? [] : [objectID],
      positions: position === undefined ? [] : [position],
      ...others,
    });
  });
};
