import { LiveTile } from '@/components/live/LiveTile/LiveTile';
import { useNavigateToLive } from '@/hooks/live/useNavigateToLive';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { LIVE_SLIDE_ITEM_WIDE_SIZE, LIVE_SLIDER_ITEM_SIZE } from '../Section/sizes';

type Props = { liveId: string; shopGroupKey: string; wide?: boolean };

/** A show in a row of the shop. It opens among the other shows of that row. */
export function LiveSlideItem({ liveId, shopGroupKey, wide }: Props) {
  const open = useNavigateToLive(liveId, TRACKING_CONTEXT.SHOP, shopGroupKey);
  return (
    <LiveTile
      liveId={liveId}
      horizontal={!wide}
      style={wide ? LIVE_SLIDE_ITEM_WIDE_SIZE : LIVE_SLIDER_ITEM_SIZE}
      onPress={() => open()}
    />
  );
}
