/*
 * Gives a function that reports a share of a brand, with the brand's name and the sign-in state
 * read from the store at the time of the call, not of the render.
 */
import { useGetState } from '@/hooks/core/store';
import { type Interaction, trackShared } from '@/hooks/posts/trackShared';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { brand } from '@/state/catalogue/brand';

/** Tells analytics that a brand was shared, and by which channel. */
export const useTrackBrandShared = (
  brandId: string | undefined,
  context: string | undefined,
  interaction: Interaction,
) => {
  const getState = useGetState();
  return (channel?: string) => {
    const state = getState();
    // The sign-in flag is made into text because `BOOL_MAPPING` is looked up by 'true' or 'false'.
    trackShared([ACTION_NAMES.BRAND_SHARED, ACTION_NAMES.BRAND_SHARED_TAPPED], channel, {
      brandId,
      context,
      brandName: brand.selectors.selectItem(state, brandId)?.name,
      interaction,
      authenticated: BOOL_MAPPING[`${auth.selectors.selectIsAuthenticated(state)}`],
    });
  };
};
