import { memo, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsFocused } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';
import { SemiBoldText } from '@/ui/Text/Text';

export const LINE_HEIGHT = 28;
const NUMBERS_ANIMATION_DURATION = 900;

const DIGITS = [...'0123456789'];

export const RollingDigitText = memo(({ children }: { children: string }) => (
  <SemiBoldText color={COLORS.white} style={styles.digit}>
    {children}
  </SemiBoldText>
));

type ColumnProps = { animationStyle: StyleProp<ViewStyle> };

const RollingDigitColumn = ({ animationStyle }: ColumnProps) => (
  <View style={styles.clip}>
    <Animated.View style={animationStyle}>
      {DIGITS.map(digit => (
        <RollingDigitText key={digit}>{digit}</RollingDigitText>
      ))}
    </Animated.View>
  </View>
);

/** One place of the number. The column of all digits is there only while it turns. */
const RollingDigit = memo(({ digit }: { digit: number }) => {
  const target = -LINE_HEIGHT * digit;
  const offset = useAnimatedValue(target);
  const isFocused = useIsFocused();
  const [isRolling, setRolling] = useState(false);
  const shown = useRef(target);
  const roll = useEvent(() => {
    if (isFocused) {
      setRolling(true);
      timing(offset, {
        toValue: target,
        duration: NUMBERS_ANIMATION_DURATION,
        easing: Easing.out(Easing.elastic(1)),
      }).start(({ finished }) => finished && setRolling(false));
    }
  });
  // In a layout effect, or the new digit would be painted for a moment before its column turns.
  useLayoutEffect(() => {
    if (shown.current !== target) {
      shown.current = target;
      roll();
    }
  }, [target]);
  return isRolling ? (
    <RollingDigitColumn animationStyle={{ transform: [{ translateY: offset }] }} />
  ) : (
    <RollingDigitText>{String(digit)}</RollingDigitText>
  );
});

/** A number whose digits turn to their new values like those of a counter. */
export function RollingNumber({ children }: { children: string }) {
  return (
    <View style={styles.row}>
      {[...children].map((character, place) => {
        const digit = DIGITS.indexOf(character);
        // The places count from the left, whatever stands in them.
        const key = `${place}`;
        return digit === -1 ? (
          <RollingDigitText key={key}>{character}</RollingDigitText>
        ) : (
          <RollingDigit key={key} digit={digit} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  clip: { height: LINE_HEIGHT, overflow: 'hidden' },
  digit: {
    height: LINE_HEIGHT,
    lineHeight: LINE_HEIGHT,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
});
