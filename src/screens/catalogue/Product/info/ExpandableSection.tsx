import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { animateNextLayout } from '../pickers/Strip';

const HEADER_HEIGHT = 48;
const TURN = { duration: 360, easing: Easing.out(Easing.quad) };

type Props = {
  title: string;
  /** The section that holds the others. */
  root?: boolean;
  onExpand?: () => void;
  /** Styles the body. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A title that opens its body. A tap on the body closes it again. */
export function ExpandableSection({ title, root = false, onExpand, style, children }: Props) {
  const styles = useStyles();
  const iconColor = useTheme(COLORS.black, COLORS.white);
  const [isOpen, setOpen] = useState(false);
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isOpen ? '180deg' : '0deg', TURN) }],
  }));
  const toggle = () => {
    animateNextLayout();
    setOpen(!isOpen);
    if (!isOpen) {
      onExpand?.();
    }
  };
  return (
    <View style={[styles.section, !root && styles.ruled]}>
      <Pressable role="button" aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        <SemiBoldText style={styles.title}>{title}</SemiBoldText>
        <Animated.View style={turn}>
          <Icon name={isOpen ? 'minus' : 'plus'} size={16} color={iconColor} />
        </Animated.View>
      </Pressable>
      {isOpen && (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={toggle}
          style={[styles.body, root && styles.inset, style]}
        >
          {children}
        </Pressable>
      )}
    </View>
  );
}

const useStyles = createStyles({
  section: { overflow: 'hidden' },
  ruled: { borderBottomWidth: 1, borderColor: setTheme(COLORS.grey3, COLORS.grey10) },
  header: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: 16, lineHeight: 18 },
  body: { paddingBottom: 4 },
  inset: { paddingHorizontal: 16 },
});
