// Where the rows of the notification centre lead.
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { openURL } from '@/platform/links/openURL';
import { OWN_SCHEME } from '@/platform/links/ownLinks';
import type { Activity } from '@/state/messages/activity';

export const context = TRACKING_CONTEXT.NOTIFICATION_CENTER;

export const useOpenShow = (liveId: string | undefined) => {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  return useDebounceCallback(() =>
    navigate({ routeName: 'StreamViewer', key, params: { liveId, context } }),
  );
};

export const useOpenProduct = (productId: string | undefined, sizelessSku: string | undefined) => {
  const { navigate } = useNavigation();
  const source = useCartSource();
  return () => navigate('Product', { productId, sizelessSku, context, source });
};

export const openActionLink = ({ shareHash }: Activity['data']['action'] = {}) => {
  if (shareHash) {
    void openURL(`${OWN_SCHEME}${shareHash}`);
  }
};
