import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { closetItem } from '@/state/orders/closetItem';

/** The items of the boxes at home, or those kept from earlier boxes. */
export const ITEMS_TYPE = { CURRENT: 'Current', KEPT: 'Kept' } as const;
export type ItemsType = (typeof ITEMS_TYPE)[keyof typeof ITEMS_TYPE];

export const trackModeSwitch = (type: ItemsType) =>
  track(ACTION_NAMES.LIVE_CHOOSE_ITEMS_MODE_SWITCHED, { type });

export const trackSearched = (text: string) =>
  track(ACTION_NAMES.LIVE_CHOOSE_ITEMS_SEARCHED, { text });

type Item = { productId: string | undefined; closetId: string };

export const useTrackItemTapped = ({ productId, closetId }: Item) => {
  const price = useSelectorFor(closetItem.selectors.selectPriceRaw, closetId);
  return useEvent((wasSelected: boolean) =>
    track(ACTION_NAMES.LIVE_CHOOSE_ITEMS_ITEM_SWITCHED, {
      price,
      productId,
      action: wasSelected ? 'removed' : 'added',
    }),
  );
};
