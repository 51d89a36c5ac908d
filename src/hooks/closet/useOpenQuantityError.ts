import { useNavigation } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';

/** Without `limitError` it is the stock that has run out. */
type Reason = { limitError?: boolean; limitQuantity?: number };

/** A live show opens sheets of its own, apart from those of the screens below it. */
export const getLiveRouteKey = (liveId: string | undefined, routeName: string) =>
  `${liveId ?? ''}${routeName}`;

/** Says why no more units of a size go into the cart. */
export const useOpenQuantityError = (
  { liveId }: { liveId?: string },
  { limitError, limitQuantity }: Reason = {},
) => {
  const { navigate } = useNavigation();
  const routeName = 'QuantityError';
  const key = getLiveRouteKey(liveId, routeName);
  return useDebounceCallback(
    () => navigate({ routeName, key, params: { limitError, limitQuantity } }),
    [limitError, limitQuantity],
  );
};
