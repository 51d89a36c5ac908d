import { useSelectorFor } from '@/hooks/core/store';
import type { Interaction } from '@/hooks/posts/trackShared';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { useTrackBrandShared } from './useTrackBrandShared';

/** Opens the share sheet with a brand's link. Nothing while the brand has none. */
export const useShareBrand = (
  brandId: string | undefined,
  context: string | undefined,
  interaction: Interaction,
) => {
  const link = useSelectorFor(brand.selectors.selectShareLink, brandId);
  const shareWithDialog = useShareWithDialog();
  const trackShared = useTrackBrandShared(brandId, context, interaction);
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
