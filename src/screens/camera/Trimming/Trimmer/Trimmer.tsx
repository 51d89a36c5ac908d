import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import {
  HANDLE_WIDTH,
  LINE_WIDTH,
  MILLISECONDS_IN_SECOND,
  type Offsets,
  TRIMMER_HEIGHT,
  TRIMMER_WIDTH,
} from './geometry';
import { type TrimmerProps, useTrimmerMotion } from './useTrimmerMotion';

const BORDER = 3;
const RADIUS = 5;
/** A handle can be taken this far outside of itself. */
const GRIP = 20;
const GRIP_COLOR = '#8D8F98';
const ADJUST = [{ name: 'increment' }, { name: 'decrement' }];

type HandleProps = {
  side: keyof Offsets;
  motion: ReturnType<typeof useTrimmerMotion>;
  /** What a screen reader's step moves it by. */
  step: number;
  style: StyleProp<ViewStyle>;
};

const Handle = ({ side, motion, step, style }: HandleProps) => {
  const { offsets, gestures, settled, nudge } = motion;
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: offsets.get()[side] }] }));
  const isLeft = side === 'left';
  return (
    <GestureDetector gesture={gestures[side]}>
      <Animated.View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={t(isLeft ? 'cameraLabels.trimStart' : 'cameraLabels.trimEnd')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(100 * (isLeft ? settled.start : settled.end))}
        accessibilityActions={ADJUST}
        onAccessibilityAction={({ nativeEvent }) =>
          nudge(side, nativeEvent.actionName === 'increment' ? step : -step)
        }
        style={[styles.grip, isLeft ? styles.leftGrip : styles.rightGrip, place]}
      >
        <View style={[styles.handle, isLeft ? styles.leftHandle : styles.rightHandle, style]}>
          <View style={styles.mark} />
          <View style={[styles.mark, styles.longMark]} />
          <View style={styles.mark} />
        </View>
      </Animated.View>
    </GestureDetector>
  );
};

type Props = TrimmerProps & {
  /** Styles both handles. */
  boxStyle?: StyleProp<ViewStyle>;
  /** The strip of frames, as large as the trimmer. */
  children: ReactNode;
};

/** Chooses the part of a clip to keep. A drag moves it on the UI thread, without a new render. */
export function Trimmer({ boxStyle, children, ...props }: Props) {
  const motion = useTrimmerMotion(props);
  const { offsets, line } = motion;
  const windowPlace = useAnimatedStyle(() => {
    const { left, right } = offsets.get();
    return { left: left + HANDLE_WIDTH, width: TRIMMER_WIDTH - 2 * HANDLE_WIDTH + right - left };
  });
  const stripPlace = useAnimatedStyle(() => ({ left: -offsets.get().left - HANDLE_WIDTH }));
  const linePlace = useAnimatedStyle(() => ({ transform: [{ translateX: line.get() }] }));
  const step = (MILLISECONDS_IN_SECOND / props.videoLength) * TRIMMER_WIDTH;
  return (
    <View style={styles.trimmer}>
      <View style={styles.frame}>
        <View style={styles.dimmed}>{children}</View>
        <Animated.View style={[styles.window, windowPlace]}>
          <Animated.View style={[styles.strip, stripPlace]}>{children}</Animated.View>
        </Animated.View>
        <View style={styles.border} />
      </View>
      <GestureDetector gesture={motion.gestures.line}>
        <Animated.View style={[styles.scrubber, linePlace]}>
          <View style={styles.line} />
        </Animated.View>
      </GestureDetector>
      <Handle side="left" motion={motion} step={step} style={boxStyle} />
      <Handle side="right" motion={motion} step={step} style={boxStyle} />
    </View>
  );
}

const tall = { position: 'absolute', top: 0, height: TRIMMER_HEIGHT } as const;

const styles = StyleSheet.create({
  // Android gives a view no touches outside of its parent: this one holds the grips too.
  trimmer: { width: TRIMMER_WIDTH + 2 * GRIP, height: TRIMMER_HEIGHT },
  frame: { ...tall, left: GRIP, width: TRIMMER_WIDTH, borderRadius: RADIUS, overflow: 'hidden' },
  border: {
    ...StyleSheet.absoluteFill,
    borderWidth: BORDER,
    borderRadius: RADIUS,
    borderColor: COLORS.light,
  },
  dimmed: { opacity: 0.3 },
  window: { ...tall, overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  strip: { ...tall, width: TRIMMER_WIDTH },
  scrubber: { ...tall, left: GRIP - LINE_WIDTH, paddingHorizontal: LINE_WIDTH },
  line: { flex: 1, width: LINE_WIDTH, backgroundColor: COLORS.primary },
  grip: { ...tall, cursor: 'pointer' },
  leftGrip: { left: 0, paddingLeft: GRIP },
  rightGrip: { right: 0, paddingRight: GRIP },
  handle: {
    flex: 1,
    width: HANDLE_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: COLORS.light,
  },
  leftHandle: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  rightHandle: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  mark: { width: 2, height: 12, backgroundColor: GRIP_COLOR },
  longMark: { height: 16 },
});
