import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTrackAllItemsTapped, useTrackItemsScrolled } from '@/hooks/live/tracking';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { live } from '@/state/live/live';
import { LiveItemsRail } from '../LiveProducts/LiveItemsRail';
import { useOpenProduct } from '../LiveProducts/products';
import { useEndExplainer } from './LiveItemExplainer';
import type { PlayerProps } from './LivePlayer';

export function LiveViewerItemsRail({ liveId, playerRef }: PlayerProps) {
  const { navigate } = useNavigation();
  const { show } = useNotification();
  const source = useCartSource();
  const isVod = useSelectorFor(live.selectors.selectIsVod, liveId);
  const endExplainer = useEndExplainer();
  const openProduct = useOpenProduct(liveId, TRACKING_CONTEXT.LIVE_VIEWER);
  const trackAllItemsTapped = useTrackAllItemsTapped(liveId);

  const open = useEvent((productId: string, _isCompleted: boolean, sizelessSku?: string) => {
    endExplainer();
    openProduct(productId, sizelessSku);
  });
  const jump = useEvent(({ firstTimestamp }: { firstTimestamp: number | null }) => {
    endExplainer();
    if (!isVod) {
      return;
    }
    if (firstTimestamp === null) {
      show({ title: t('stream.itemNotTagged') });
    } else {
      playerRef.current?.seek(firstTimestamp);
    }
  });
  const openAll = () => {
    endExplainer();
    trackAllItemsTapped();
    navigate({
      routeName: 'ItemsInStream',
      key: `${liveId}ItemsInStream`,
      params: {
        liveId,
        origin: TRACKING_CONTEXT.LIVE_VIEWER,
        context: TRACKING_CONTEXT.LIVE_VIEWER_ALL_ITEMS,
        source,
      },
    });
  };

  return (
    <LiveItemsRail
      liveId={liveId}
      data={useSelectorFor(live.selectors.selectProducts, liveId)}
      onPress={open}
      onItemLongPress={jump}
      onViewAllPress={openAll}
      onScrollBeginDrag={useTrackItemsScrolled(liveId)}
    />
  );
}
