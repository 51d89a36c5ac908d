import { StyleSheet, View } from 'react-native';
import { LiveCommentInput } from '@/components/live/LiveCommentInput/LiveCommentInput';
import { LiveCommentsPanel } from '@/components/live/LiveComments/LiveCommentsPanel';
import { LiveKeyboardWrapper } from '@/components/live/LiveKeyboardWrapper';
import { LiveItemsRail } from '@/components/live/LiveProducts/LiveItemsRail';
import { ReviewingNowProduct } from '@/components/live/LiveProducts/ReviewingNowProduct';
import { COMMENT_BAR_HEIGHT, RAIL_BOTTOM } from '@/components/live/layout';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useMarkProduct } from '@/hooks/live/useMarkProduct';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { useEditItems, useLiveId } from './hostedShow';
import { CONTROLS_HEIGHT, useControlsTop } from './RecorderControls';
import { trackItemTapped, useTrackAllItemsTapped, useTrackItemsScrolled } from './tracking';

const RecorderReviewingNow = () => {
  const productId = useAppSelector(streamRecorder.selectors.selectReviewingNowProductId);
  return productId ? <ReviewingNowProduct productId={productId} disabledPress /> : null;
};

/** On a small phone the rail would reach up under the host's controls. */
const useRoomForRail = () => {
  const { screenHeight, bottomInset } = useLayout();
  const below = RAIL_BOTTOM + COMMENT_BAR_HEIGHT + bottomInset;
  return screenHeight - useControlsTop() - CONTROLS_HEIGHT - below;
};

const RecorderItemsRail = ({ liveId }: { liveId: string }) => {
  const { navigate } = useNavigation();
  const markProduct = useMarkProduct(liveId);
  const trackAllItemsTapped = useTrackAllItemsTapped(liveId);
  const mark = useEvent((productId: string, wasMarked: boolean) => {
    if (markProduct(productId)) {
      trackItemTapped(productId, wasMarked, liveId);
    }
  });
  const openAll = () => {
    trackAllItemsTapped();
    navigate({
      routeName: 'ChooseItemToTalk',
      key: `${liveId}ChooseItemToTalk`,
      params: { liveId, origin: TRACKING_CONTEXT.LIVE_RECORDER, disableOverlay: true },
    });
  };
  return (
    <LiveItemsRail
      liveId={liveId}
      data={useSelectorFor(live.selectors.selectProducts, liveId)}
      onPress={mark}
      onAddPress={useEditItems(liveId)}
      onViewAllPress={openAll}
      onScrollBeginDrag={useTrackItemsScrolled(liveId)}
      maxHeight={useRoomForRail()}
    />
  );
};

/** The chat and the products, while the host is on air. */
export function RecorderBottomPanel() {
  const liveId = useLiveId();
  const isStartOffered = useSelectorFor(live.selectors.selectStartStreaming, liveId);
  const isHidden = useSelectorFor(live.selectors.selectShouldHideStreamerInterface, liveId);
  if (isStartOffered || isHidden) {
    return null;
  }
  return (
    <LiveKeyboardWrapper pointerEvents="box-none">
      <View pointerEvents="box-none" style={styles.columns}>
        <View pointerEvents="box-none">
          <RecorderReviewingNow />
          <LiveCommentsPanel liveId={liveId} streamer />
        </View>
        <RecorderItemsRail liveId={liveId} />
      </View>
      <LiveCommentInput liveId={liveId} streamer />
    </LiveKeyboardWrapper>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
});
