/*
 * Lays out the statistics screen: the video at the back, a scrolling sheet of figures over it and
 * a summary panel fixed at the bottom. The caller says whether the figures load and whether the
 * video is paused, and gets onPress for a press on the clear area above the sheet. Both
 * ShimmerLoaders are given the same isLoading, so the sheet and the panel change over together.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { IS_IOS } from '@/config/build';
import { useLayout } from '@/hooks/core/layout';
import { useCallbackOnce } from '@/hooks/core/render';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { Title } from '@/ui/Text/Text';
import { DEFAULT_SCROLL_POSITION, SUMMARY_HEIGHT, VISIBLE_HEADER_HEIGHT } from './layout';
import { PostStatsVideo } from './PostStatsVideo';
import { EngagementStatsBox, PostEarningsRows, PostStatsCounters } from './sheetParts';
import { MonthEarningRow, TotalEarningRow } from './summaryRows';

/**
 * Offset 0 leaves the sheet down and 300 rests it halfway; the end of the content is a resting
 * place too, since snapToEnd is on by default.
 */
const SNAP_OFFSETS = [0, DEFAULT_SCROLL_POSITION];
/** The sheet's colour goes on below its end, for when the scroll bounces. */
const OVERHANG = IS_IOS ? 200 : 0;

type Props = { postId: string; isLoading: boolean; isPaused: boolean; onPress: () => void };

/** On a ground of its own: on a small screen the sheet rises under it. */
const Back = () => <BackButton fill={COLORS.white} style={useStyles().back} />;

export function PostStatsView({ postId, isLoading, isPaused, onPress }: Props) {
  const styles = useStyles();
  const { screenHeight, topInset, bottomInset } = useLayout();
  const scroll = useRef<ScrollViewInstance>(null);
  // Hangs on onContentSizeChange because there is no end to scroll to before the content is
  // measured. It jumps without animation, so the sheet is not seen sliding up.
  const raiseSheet = useCallbackOnce(() => scroll.current?.scrollToEnd({ animated: false }));
  // Later siblings are drawn over earlier ones, so this order is the stacking. The Pressable has
  // no background and lets the video show through; of the 290 that its height leaves free, the
  // panel takes 150 and the sheet 140.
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
            aria-label={t(isPaused ? 'postStats.play' : 'postStats.pause')}
            onPress={onPress}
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

const backgroundColor = setTheme(COLORS.light, COLORS.background);
const borderColor = setTheme(COLORS.grey3, COLORS.grey22);

/**
 * On iOS the sheet's bottom padding is 150 + 10 + 200 = 360, and the negative margin takes 200 of
 * it back from the scroll length. At the end of the scroll the last row thus stops 10 above the
 * panel.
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
});
