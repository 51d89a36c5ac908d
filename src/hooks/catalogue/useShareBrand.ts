/*
 * Gives a share control its press handler, which reports the tap, opens the share dialog with the
 * brand's link and reports again on success. One tracker serves both reports: it is called without
 * a channel before the dialog opens, and handed over as `onSuccess` for afterwards.
 */
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { type Interaction, trackShared } from '@/hooks/posts/trackShared';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { brand } from '@/state/catalogue/brand';

/** Tells analytics that a brand was shared, and by which channel. */
const useTrackBrandShared = (
  brandId: string | undefined,
  context: string | undefined,
  interaction: Interaction,
) => {
  const getState = useGetState();
  return (channel?: string) => {
    // Read at each call, so the report after the dialog has the name and sign-in state of that
    // moment.
    const state = getState();
    trackShared([ACTION_NAMES.BRAND_SHARED, ACTION_NAMES.BRAND_SHARED_TAPPED], channel, {
      brandId,
      context,
      brandName: brand.selectors.selectItem(state, brandId)?.name,
      interaction,
      authenticated: BOOL_MAPPING[`${auth.selectors.selectIsAuthenticated(state)}`],
    });
  };
};

/** Opens the share sheet with a brand's link. Nothing while the brand has none. */
export const useShareBrand = (
  brandId: string | undefined,
  context: string | undefined,
  interaction: Interaction,
) => {
  const link = useSelectorFor(brand.selectors.selectShareLink, brandId);
  const shareWithDialog = useShareWithDialog();
  // Hides the imported `trackShared` inside this hook. This one has the brand's data bound and
  // takes just a channel.
  const trackShared = useTrackBrandShared(brandId, context, interaction);
  // Undefined instead of an idle handler lets the caller see that there is nothing to share yet.
  return link
    ? () => {
        trackShared();
        void shareWithDialog({
          message: t('brand.shareMessage', { link }),
          onSuccess: trackShared,
        });
      }
    : undefined;
};
