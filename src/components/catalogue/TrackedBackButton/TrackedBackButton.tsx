import { useNavigation, useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { productSize } from '@/state/closet/productSize';
import { ACCESSIBILITY } from '@/theme/ids';
import { ArrowLeftIcon } from '@/ui/IconButton/BackArrowButton';
import { IconButton, type IconButtonProps } from '@/ui/IconButton/IconButton';

const CONTEXT_BY_ROUTE: Readonly<Record<string, string | undefined>> = {
  Discover: TRACKING_CONTEXT.DISCOVER,
  HowOthersWearIt: TRACKING_CONTEXT.WEAR_IT,
  SimilarProducts: TRACKING_CONTEXT.SIMILAR_PRODUCTS,
};

const useTrackBackArrow = () => {
  const { productId, relatedProductId, context: given } = useRouteParams() ?? {};
  const id = String(productId ?? relatedProductId);
  const sku = useSelectorFor(productSize.selectors.selectSku, id);
  const context = CONTEXT_BY_ROUTE[useRouteName()] ?? given;
  return () => track(ACTION_NAMES.BACK_ARROW, { sku, context });
};

/** The way back from a screen about a product. The phone's own back button is not reported. */
export function TrackedBackButton({
  Icon = ArrowLeftIcon,
  fill,
}: Partial<Pick<IconButtonProps, 'Icon' | 'fill'>>) {
  const { goBack } = useNavigation();
  const trackBack = useTrackBackArrow();
  return (
    <IconButton
      Icon={Icon}
      fill={fill}
      testID={ACCESSIBILITY.BackButton}
      accessibilityLabel={t('accessory.back')}
      onPress={() => {
        trackBack();
        goBack();
      }}
    />
  );
}
