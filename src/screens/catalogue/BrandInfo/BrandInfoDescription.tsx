import { useState } from 'react';
import { type LayoutChangeEvent, Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Gradient } from '@/platform/gradient';
import { ACCESSIBILITY } from '@/theme/ids';
import { RegularText } from '@/ui/Text/Text';
import { SHEET_COLOR } from './layout';

const MAX_LINES = 6;
const LINE_HEIGHT = 22;
const FADE = ['rgba(26,26,26,0)', SHEET_COLOR] as const;

/** A long text is cut once it has been measured. A tap opens it for good. */
export function BrandInfoDescription({ text }: { text: string }) {
  const [state, setState] = useState<'whole' | 'cut' | 'opened'>('whole');
  const isCut = state === 'cut';
  // Browsers have no `onTextLayout`, so the lines are counted by the text's height.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (state === 'whole' && Math.round(layout.height / LINE_HEIGHT) > MAX_LINES) {
      setState('cut');
    }
  };
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(state === 'opened' ? 0 : 1, { duration: 250 }),
  }));
  return (
    <Pressable
      testID={ACCESSIBILITY.BrandShowMoreDescription}
      role={isCut ? 'button' : undefined}
      focusable={isCut}
      onPress={isCut ? () => setState('opened') : undefined}
    >
      <RegularText
        testID={ACCESSIBILITY.BrandDescription}
        numberOfLines={isCut ? MAX_LINES : undefined}
        ellipsizeMode="clip"
        onLayout={measure}
        style={styles.text}
      >
        {text}
      </RegularText>
      {state !== 'whole' && (
        <Animated.View style={[styles.fade, fading]}>
          <Gradient colors={FADE} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 12, lineHeight: LINE_HEIGHT },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 100, pointerEvents: 'none' },
});
