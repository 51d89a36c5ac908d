import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  HORIZONTAL_SEPARATOR_WIDTH,
  ITEM_HEIGHT_WIDE,
  ITEM_WIDTH_WIDE,
  TILE_RADIUS,
} from '@/config/tiles';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';

type Props = Pick<
  TouchableOpacityProps,
  'onPress' | 'onLongPress' | 'disabled' | 'activeOpacity' | 'accessibilityLabel'
> & {
  style?: StyleProp<ViewStyle>;
  /** The size of a rail that scrolls sideways, instead of a grid's. */
  horizontal?: boolean;
  children?: ReactNode;
  /** Lie over the tile. Inside it they would be buttons within a button. */
  buttons?: ReactNode;
};

/** The frame of a tile. */
export function PostItemPlaceholder({ horizontal = false, style, buttons, ...touchable }: Props) {
  return (
    <View
      style={[
        styles.tile,
        useStyles().ground,
        horizontal ? HORIZONTAL_POST_SLIDE_SIZE : styles.inGrid,
        style,
      ]}
    >
      <TouchableOpacity
        testID={ACCESSIBILITY.PostContainer}
        {...touchable}
        style={styles.content}
      />
      {buttons}
    </View>
  );
}

// Shows until the picture is there, and instead of one that can't be loaded.
const useStyles = createStyles({
  ground: { backgroundColor: setTheme(COLORS.grey2, COLORS.grey22) },
});

const styles = StyleSheet.create({
  content: { flex: 1 },
  tile: {
    marginHorizontal: HORIZONTAL_SEPARATOR_WIDTH,
    borderRadius: TILE_RADIUS,
    overflow: 'hidden',
  },
  inGrid: { width: ITEM_WIDTH_WIDE, height: ITEM_HEIGHT_WIDE },
});
