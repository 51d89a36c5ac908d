/*
 * Folds and unfolds one titled answer with an animation. A single progress value from 0 to 1
 * drives both the height of the container and the turn of the chevron. React state decides
 * separately whether the answer is rendered, which lasts until the folding has had its time.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';

const HEADER_HEIGHT = 60;
const UNFOLDING = { duration: 360, easing: Easing.out(Easing.quad) };

type Props = {
  id: string;
  title: string;
  icon: IconName;
  /**
   * Called with the id on each opening, and not on folding.
   */
  onOpen: (id: string) => void;
  children: ReactNode;
};

/** A question that unfolds its answer. */
export function HowItWorksSection({ id, title, icon, onOpen, children }: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  // A folded answer is gone altogether, so neither a screen reader nor the tab key finds it.
  const [isFolding, setIsFolding] = useState(false);
  // Keeps the answer rendered for the 360 ms of the folding, then lets it go. Opening it again
  // before that resets isFolding, and the cleanup cancels the timer, so the reopened section isn't
  // touched by it.
  useEffect(() => {
    if (!isFolding) {
      return;
    }
    const timer = setTimeout(() => setIsFolding(false), UNFOLDING.duration);
    return () => clearTimeout(timer);
  }, [isFolding]);

  const progress = useSharedValue(0);
  // Stays 0 until the answer has first been laid out, so the container has no height before then.
  const fullHeight = useSharedValue(0);
  // Halfway, an answer 200 high gives a container of 100, and the chevron stands at 90 degrees.
  const container = useAnimatedStyle(() => ({ height: progress.get() * fullHeight.get() }));
  const chevron = useAnimatedStyle(() => ({
    transform: [{ rotateX: `${progress.get() * 180}deg` }],
  }));

  const toggle = () => {
    if (!isExpanded) {
      onOpen(id);
    }
    setIsExpanded(!isExpanded);
    // isExpanded is still the value from before the press: true means that the section is now
    // folding.
    setIsFolding(isExpanded);
    progress.set(withTiming(isExpanded ? 0 : 1, UNFOLDING));
  };
  return (
    <View style={styles.section}>
      <Pressable role="button" aria-expanded={isExpanded} onPress={toggle} style={styles.header}>
        <Icon name={icon} size={28} color={COLORS.primary} style={styles.icon} />
        <RegularText style={styles.title}>{title}</RegularText>
        <Animated.View style={chevron}>
          <Icon name="chevronDown" size={24} color={COLORS.white} />
        </Animated.View>
      </Pressable>
      <Animated.View style={[styles.container, container]}>
        {(isExpanded || isFolding) && (
          <View
            onLayout={({ nativeEvent }) => fullHeight.set(nativeEvent.layout.height)}
            style={styles.answer}
          >
            {children}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The answer is positioned absolutely so that it is measured at its full height even while the
 * container is at 0. The container's hidden overflow clips the part not yet unfolded.
 */
const styles = StyleSheet.create({
  section: { borderBottomWidth: 1, borderColor: COLORS.lightSeparator },
  header: { flexDirection: 'row', alignItems: 'center', height: HEADER_HEIGHT, paddingRight: 16 },
  icon: { width: HEADER_HEIGHT, height: HEADER_HEIGHT },
  title: { flex: 1, fontSize: 15, lineHeight: 20 },
  container: { overflow: 'hidden' },
  answer: { position: 'absolute', left: 16, right: 15, paddingBottom: 16 },
});
