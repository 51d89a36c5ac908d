import { useEffect } from 'react';
import { useBrandFollow, useTrackBrandFollow } from '@/hooks/catalogue/brandFollow';
import { useShareBrand } from '@/hooks/catalogue/useShareBrand';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { ACTION_CHOICES, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { brand } from '@/state/catalogue/brand';
import { FollowSheetFrame } from './FollowSheetFrame';
import { FollowSheetRow, FollowSwitchRow, ShareRow } from './FollowSheetRow';

const interaction = ACTION_CHOICES.INTERACTION.LONG_PRESS;

const { selectors, creators } = brand;

type Props = { brandId: string; productId?: string; context?: string };

export function BrandFollowSheet({ brandId, productId, context }: Props) {
  const { name, backgroundUrl, blurHash, isFollowing } =
    useSelectorFor(selectors.selectItem, brandId) ?? {};
  const isLoading = useSelectorFor(selectors.selectNegativeItemLoading, brandId);
  const fetch = useAction(creators.fetch);
  useEffect(() => {
    fetch({ data: brandId });
  }, [brandId]);

  const toggle = useBrandFollow({
    brandId,
    onSuccess: useTrackBrandFollow({ brandId, context: TRACKING_CONTEXT.FOLLOW_BRAND_SHEET }),
  });

  const { navigate, goBack } = useNavigation();
  const viewMore = useDebounceCallback(() => {
    goBack();
    navigate('Brand', { brandId, context, productId, interaction });
  });

  const share = useShareBrand(brandId, context, interaction);

  return (
    <FollowSheetFrame
      imageUrl={backgroundUrl}
      title={name}
      blurHash={blurHash}
      isLoading={isLoading}
    >
      <FollowSwitchRow
        title={t('discover.followBrand')}
        isOn={!!isFollowing}
        disabled={isLoading}
        onPress={toggle}
      />
      <FollowSheetRow
        title={t('brand.viewMoreFromThisBrand')}
        bottomRounding={!share}
        onPress={viewMore}
      />
      {share && <ShareRow title={t('brand.shareThisBrandWith')} onPress={share} />}
    </FollowSheetFrame>
  );
}
