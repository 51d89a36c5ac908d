import type { ComponentType } from 'react';
import { useBrandFollow, useTrackBrandFollow } from '@/hooks/catalogue/brandFollow';
import { useSelectorFor } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { brand } from '@/state/catalogue/brand';

export type BrandFollowProps = {
  onPress: () => void;
  isFollowing?: boolean;
  /** The brand's record is on its way, not the follow. */
  isLoading?: boolean;
};

type Props = { brandId: string | undefined; ButtonComponent: ComponentType<BrandFollowProps> };

/** Makes any button the follow control of a brand. */
export function BrandFollowContainer({ brandId, ButtonComponent }: Props) {
  const onSuccess = useTrackBrandFollow({ brandId, context: TRACKING_CONTEXT.BRAND });
  const onPress = useBrandFollow({ brandId, onSuccess });
  const isFollowing = useSelectorFor(brand.selectors.selectIsFollowing, brandId);
  const isLoading = useSelectorFor(brand.selectors.selectItemLoading, brandId);
  return <ButtonComponent onPress={onPress} isFollowing={isFollowing} isLoading={isLoading} />;
}
