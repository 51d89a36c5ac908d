import { useState } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = {
  label: string;
  onPress: () => void;
  /** Where it lies over its parent. */
  style?: StyleProp<ViewStyle>;
};

/** Offers a gesture's action to screen readers and the keyboard. It shows only while in focus. */
export function HiddenButton({ label, onPress, style }: Props) {
  const styles = useStyles();
  const color = useTheme(COLORS.white, COLORS.black);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      onPress={onPress}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[styles.button, isFocused ? styles.shown : styles.hidden, style]}
    >
      {isFocused && (
        <SemiBoldText fontSize={12} color={color}>
          {label}
        </SemiBoldText>
      )}
    </Pressable>
  );
}

const useStyles = createStyles({
  button: { position: 'absolute', zIndex: 4 },
  // Not smaller: screen readers skip a view without a size.
  hidden: { width: 1, height: 1 },
  shown: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: setTheme(COLORS.black, COLORS.white),
  },
});
