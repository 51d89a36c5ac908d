import { Keyboard, type NativeScrollEvent, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { IS_IOS } from '@/config/build';
import { screenHeight } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { usePreload } from '@/hooks/core/preload';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { tick } from '@/platform/haptics';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { SearchBoxResults } from './SearchBoxResults';
import { SearchRow } from './SearchRow';

/** How far the results are pulled down until the veil covers the screen. */
const BACKGROUND_OFFSET = screenHeight / 4;
/** Keeps the search row off the edge of a screen that has no status bar. */
const MIN_TOP = 8;

const useSlideUpStyle = () => {
  const offset = useSharedValue(screenHeight / 2);
  useMountEffect(() => {
    offset.set(withTiming(0, { duration: 360, easing: Easing.inOut(Easing.ease) }));
  });
  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
};

/** Searches the whole shop. Where lists bounce, a pull past the top of the results closes it. */
export default function SearchBox() {
  usePreload(['SearchBoxPreview', 'SearchBoxViewMore']);
  const styles = useStyles();
  const { topInset, bottomInset } = useLayout();
  const close = useCloseScreen();

  const pull = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => pull.set(contentOffset.y));
  const veilStyle = useAnimatedStyle(() => ({
    opacity: interpolate(pull.get(), [-BACKGROUND_OFFSET, 0], [1, 0], Extrapolation.CLAMP),
  }));
  const closeIfPulled = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    if (nativeEvent.contentOffset.y < 0 && (nativeEvent.velocity?.y ?? 0) < 0) {
      tick();
      close();
    }
  };

  return (
    <View style={[styles.screen, { paddingTop: Math.max(topInset, MIN_TOP) }]}>
      <SearchRow onCancel={close} />
      {IS_IOS && <Animated.View style={[styles.veil, veilStyle]} />}
      <Animated.View style={[styles.results, useSlideUpStyle()]}>
        <ScrollView
          testID="SearchBoxScroll"
          keyboardShouldPersistTaps="handled"
          onScroll={onScroll}
          onScrollBeginDrag={Keyboard.dismiss}
          onScrollEndDrag={closeIfPulled}
          contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottomInset + 24 }}
        >
          <SearchBoxResults />
        </ScrollView>
      </Animated.View>
    </View>
  );
}

const useStyles = createStyles({
  screen: { flex: 1, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: setTheme(COLORS.background, COLORS.white),
  },
  results: { flex: 1 },
});
