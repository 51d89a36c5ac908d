import { memo, useEffect, useMemo, useRef } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { ViewSessionIdProvider } from '@/components/posts/VideoPlayer/viewSession';
import { ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useAppReopened } from '@/hooks/core/appState';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsFocused, useIsLastScreenInStack } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useLiveSocketRoom } from '@/hooks/live/socketRoom';
import type { VideoHandle } from '@/platform/video';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { DarkThemeProvider } from '@/theme/theme';
import { IncomingReactions } from '../Hearts/IncomingReactions';
import { LiveCommentInput } from '../LiveCommentInput/LiveCommentInput';
import { LiveCommentsPanel } from '../LiveComments/LiveCommentsPanel';
import { LiveKeyboardWrapper } from '../LiveKeyboardWrapper';
import { LiveReviewingNowProduct } from '../LiveProducts/ReviewingNowProduct';
import { LiveShades } from '../LiveShades';
import { LiveHeader } from './LiveHeader';
import { LiveItemExplainer } from './LiveItemExplainer';
import { LivePlayer, type PlayerProps } from './LivePlayer';
import { LiveViewerItemsRail } from './LiveViewerItemsRail';
import { LiveStatusOverlay } from './Overlays/LiveStatusOverlay';
import { ProgressBar } from './ProgressBar';

type Props = { liveId: string };

const { selectors } = live;

/** Keeps the show's record fresh: by fetching it, and by its room while the page is in front. */
const useFollowShow = (liveId: string) => {
  const fetch = useAction(live.creators.fetch);
  const isFetched = useSelectorFor(selectors.selectIsFetched, liveId);
  const canJoin = useSelectorFor(selectors.selectCanJoinToViewerRoom, liveId);
  const isOnTop = useIsLastScreenInStack();
  const { isSelected } = useSwiperItem();

  useEffect(() => {
    if (liveId && !isFetched) {
      fetch({ data: liveId });
    }
  }, [liveId, isFetched]);
  useAppReopened(() => {
    if (liveId && isOnTop) {
      fetch({ data: liveId });
    }
  });
  useLiveSocketRoom(canJoin && isSelected ? liveId : null);
};

/** `aria-hidden` alone leaves the controls in reach of a browser's Tab key. */
const OUT_OF_REACH = { 'aria-hidden': true, ...Platform.select({ web: { inert: true } }) };

/** An overlay hides the comment field, and takes the tap that would close its keyboard. */
const useCoveredProps = (liveId: string) => {
  const isCovered = useSelectorFor(selectors.selectIsAnyOverlayVisible, liveId);
  const isInFront = useIsFocused();
  const { isSelected } = useSwiperItem();
  useOnChange(isCovered, () => {
    if (isCovered && isInFront && isSelected) {
      Keyboard.dismiss();
    }
  });
  return isCovered ? OUT_OF_REACH : undefined;
};

const Controls = ({ liveId, playerRef, isVod }: PlayerProps & { isVod: boolean }) => (
  <LiveKeyboardWrapper disabled={isVod} pointerEvents="box-none" {...useCoveredProps(liveId)}>
    <View pointerEvents="box-none" style={styles.columns}>
      <View pointerEvents="box-none">
        <LiveReviewingNowProduct liveId={liveId} />
        <LiveCommentsPanel liveId={liveId} />
      </View>
      <LiveViewerItemsRail liveId={liveId} playerRef={playerRef} />
    </View>
    <LiveCommentInput liveId={liveId} />
  </LiveKeyboardWrapper>
);

const LivePostView = memo(({ liveId, isVod }: Props & { isVod: boolean }) => {
  const { screenWidth, screenHeight } = useLayout();
  const playerRef = useRef<VideoHandle>(null);
  const isFetched = useSelectorFor(selectors.selectIsFetched, liveId);
  return (
    <View style={[styles.page, { width: screenWidth, height: screenHeight }]}>
      <LivePlayer liveId={liveId} playerRef={playerRef} />
      <LiveShades />
      {isVod && <ProgressBar progressKey={liveId} />}
      <IncomingReactions liveId={liveId} />
      {isFetched && <Controls liveId={liveId} playerRef={playerRef} isVod={isVod} />}
      <LiveStatusOverlay liveId={liveId} />
      <LiveHeader liveId={liveId} playerRef={playerRef} />
      <LiveItemExplainer liveId={liveId} />
    </View>
  );
});

/** One show, or its recording, across the whole screen. It brings its own way back. */
export function LivePost({ liveId }: Props) {
  useFollowShow(liveId);
  const isVod = useSelectorFor(selectors.selectIsVod, liveId);
  const source = useMemo(
    () => [{ sourceType: isVod ? ITEM_SOURCE.VOD : ITEM_SOURCE.LIVE, sourceId: liveId }],
    [isVod, liveId],
  );
  return (
    <SourceContextProvider value={source}>
      <ViewSessionIdProvider>
        <DarkThemeProvider>
          <LivePostView liveId={liveId} isVod={isVod} />
        </DarkThemeProvider>
      </ViewSessionIdProvider>
    </SourceContextProvider>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: COLORS.black },
  columns: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
});
