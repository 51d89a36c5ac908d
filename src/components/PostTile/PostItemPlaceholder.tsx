/*
 * Gives a tile its touchable frame: a fixed size, rounded corners and a test id, around whatever
 * children the caller passes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { activeOpacity } from '@/config/constants';
import {
  HORIZONTAL_SEPARATOR_WIDTH,
  ITEM_HEIGHT_WIDE,
  ITEM_WIDTH_WIDE,
  TILE_RADIUS,
} from '@/config/tiles';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';

/**
 * These props are spread after the default opacity, so a caller's `activeOpacity` replaces it.
 * `style` is taken out and put last in the list, where it can override the tile's size.
 */
type Props = Pick<
  TouchableOpacityProps,
  'onPress' | 'onLongPress' | 'disabled' | 'activeOpacity' | 'style'
> & {
  /** The size of a rail that scrolls sideways, instead of a grid's. */
  horizontal?: boolean;
  /**
   * Reaches the touchable through the spread.
   */
  children?: ReactNode;
};

/** The frame of a tile. */
export const PostItemPlaceholder = ({ horizontal = false, style, ...touchable }: Props) => (
  <TouchableOpacity
    {...testProps(ACCESSIBILITY.PostContainer)}
    role="button"
    activeOpacity={activeOpacity}
    {...touchable}
    style={[styles.tile, horizontal ? HORIZONTAL_POST_SLIDE_SIZE : styles.inGrid, style]}
  />
);

/**
 * `overflow: 'hidden'` cuts the children to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    marginHorizontal: HORIZONTAL_SEPARATOR_WIDTH,
    borderRadius: TILE_RADIUS,
    overflow: 'hidden',
  },
  inGrid: { width: ITEM_WIDTH_WIDE, height: ITEM_HEIGHT_WIDE },
});
