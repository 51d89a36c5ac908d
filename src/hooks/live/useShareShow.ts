import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import type { RouteParams } from '@/routes/params';
import { live } from '@/state/live/live';

/** Opens the share sheet with a show's link. Does nothing for a show without one. */
export const useShareShow = (liveId: string, params: RouteParams<'ShareMedia'>) => {
  const { navigate } = useNavigation();
  const message = useSelectorFor(live.selectors.selectShareLink, liveId);
  return () => {
    if (message) {
      const key = `${liveId}ShareMedia`;
      navigate({ routeName: 'ShareMedia', key, params: { message, ...params } });
    }
  };
};
