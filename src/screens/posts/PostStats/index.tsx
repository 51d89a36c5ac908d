/*
 * Shows how one post did: its video fills the back, a sheet of figures scrolls over it and a
 * summary panel stays at the bottom. PostStats takes the post from the route, asks for its
 * statistics and holds the paused state. The figures are not passed down, since each part reads
 * its own from the store; only the loading state goes to the two ShimmerLoaders. A press on the
 * clear area above the sheet starts or stops the video.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { VideoPlayer } from '@/components/posts/VideoPlayer/VideoPlayer';
import { IS_IOS } from '@/config/build';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { postStats } from '@/state/credits/postStats';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { centred } from '@/theme/fragments';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Icon } from '@/ui/Icon/Icon';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { Title } from '@/ui/Text/Text';
import {
  EngagementStatsBox,
  MonthEarningRow,
  PostEarningsRows,
  PostStatsCounters,
  TotalEarningRow,
} from './figures';

/** Height of the panel that stays at the bottom. */
const SUMMARY_HEIGHT = 150;
/** How much of the sheet and the panel shows while the sheet is down. */
const VISIBLE_HEADER_HEIGHT = 290;
/** Where the sheet rests halfway up. */
const DEFAULT_SCROLL_POSITION = 300;

/**
 * After a drag the sheet settles at 0, where it is down, at 300, or at the end of the content,
 * which counts as a snap point by default.
 */
const SNAP_OFFSETS = [0, DEFAULT_SCROLL_POSITION];
/** The sheet's colour goes on below its end, for when the scroll bounces. */
const OVERHANG = IS_IOS ? 200 : 0;

/**
 * Reads the post's own state and not its statistics, so the video can play even when the
 * statistics fail to load. The player's own pausing is disabled through its props, which leaves
 * isPaused in charge.
 */
function PostStatsVideo({ postId, isPaused }: { postId: string; isPaused: boolean }) {
  const styles = useStyles();
  const url = useSelectorFor(post.selectors.selectVideo, postId);
  const poster = useSelectorFor(post.selectors.selectPoster, postId);
  if (!url) {
    return null;
  }
  return (
    <View style={styles.stage}>
      <VideoPlayer
        url={url}
        poster={poster}
        resume={!isPaused}
        disableManualPause
        disableFocusedPause
        hidePlay
      />
      {isPaused && (
        <View testID="PostStatsPlay" style={styles.play}>
          <Icon name="play" size={24} color={COLORS.white} />
        </View>
      )}
    </View>
  );
}

/** On a ground of its own: on a small screen the sheet rises under it. */
const Back = () => <BackButton fill={COLORS.white} style={useStyles().back} />;

/** How one of a creator's posts did, on a sheet over its video. */
export default function PostStats() {
  const postId = useNavigationParam('PostStats', 'postId', '');
  const fetch = useAction(postStats.creators.fetch);
  // Runs on opening and again when the route names another post. Nothing else here asks for the
  // figures, so a sale made while the screen is open shows after some other fetch.
  useEffect(() => {
    fetch({ data: { id: postId } });
  }, [postId, fetch]);
  // Starts paused, so the badge shows first and the first press plays the video.
  const [isPaused, setPaused] = useState(true);
  // Goes by whether this post's statistics are still unfetched, so the placeholders give way after
  // a failed request too; the counts are then empty and the earnings show a lone sign.
  const isLoading = useSelectorFor(postStats.selectors.selectIsUnfetched, postId);

  const styles = useStyles();
  const { screenHeight, topInset, bottomInset } = useLayout();
  const scroll = useRef<ScrollViewInstance>(null);
  // The content has to be measured before there is an end to scroll to, hence the call from
  // onContentSizeChange. The ref is empty until the ScrollView is mounted, which the optional call
  // allows for.
  const raiseSheet = useCallbackOnce(() => scroll.current?.scrollToEnd({ animated: false }));
  // The panel stands outside the ScrollView, so it stays put, and after it, so it covers the
  // sheet's lower end. Its height is fixed, and bottomInset is taken from the inside: an inset of
  // 34 leaves 116 of the 150 for the rows and lines. The label of the Pressable names what a press
  // will do, not the present state.
  return (
    <View style={styles.screen}>
      <ScreenHeader headerTransparent headerLeft={Back}>
        <PostStatsVideo postId={postId} isPaused={isPaused} />
        <ScreenGradient top />
        <ScrollView
          ref={scroll}
          showsVerticalScrollIndicator={false}
          decelerationRate="fast"
          snapToOffsets={SNAP_OFFSETS}
          onContentSizeChange={raiseSheet}
        >
          <Pressable
            role="button"
            accessibilityLabel={t(isPaused ? 'postStats.play' : 'postStats.pause')}
            onPress={() => setPaused(!isPaused)}
            style={{ height: screenHeight - topInset - VISIBLE_HEADER_HEIGHT }}
          />
          <ShimmerLoader isLoading={isLoading} style={styles.sheet}>
            <Title role="heading">{t('postStats.postStats')}</Title>
            <PostStatsCounters />
            <EngagementStatsBox />
            <PostEarningsRows />
          </ShimmerLoader>
        </ScrollView>
        <ShimmerLoader
          isLoading={isLoading}
          style={[styles.summary, { paddingBottom: bottomInset }]}
        >
          <MonthEarningRow />
          <View style={styles.line} />
          <TotalEarningRow />
        </ShimmerLoader>
      </ScreenHeader>
    </View>
  );
}

/**
 * The sheet and the panel share this colour, so that they look like one surface.
 */
const backgroundColor = setTheme(COLORS.light, COLORS.background);
const borderColor = setTheme(COLORS.grey3, COLORS.grey22);

/**
 * The sheet's bottom padding clears the panel by 10. On iOS it grows by the overhang to 360, and
 * the margin of -200 keeps that extra part out of the scroll length, so it comes into view in a
 * bounce. The stage lets touches through, as the video is not what handles the press.
 */
const useStyles = createStyles({
  screen: { flex: 1, backgroundColor: COLORS.black },
  back: { marginLeft: -6, padding: 6, borderRadius: 16, backgroundColor: COLORS.grayTransparent },
  sheet: {
    alignItems: 'stretch',
    gap: 20,
    marginBottom: -OVERHANG,
    paddingTop: 24,
    paddingHorizontal: 20,
    paddingBottom: SUMMARY_HEIGHT + 10 + OVERHANG,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor,
  },
  summary: {
    position: 'absolute',
    bottom: 0,
    alignItems: 'stretch',
    height: SUMMARY_HEIGHT,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor,
    backgroundColor,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.06)',
  },
  line: { borderTopWidth: 1, borderColor },
  stage: { ...StyleSheet.absoluteFill, ...centred, pointerEvents: 'none' },
  play: {
    ...centred,
    position: 'absolute',
    width: 78,
    height: 78,
    borderRadius: 39,
    backgroundColor: COLORS.blueTransparent,
  },
});
