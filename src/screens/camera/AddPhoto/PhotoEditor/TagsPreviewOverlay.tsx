import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { VOTE_BUTTON_SIZE } from '@/components/feed/VoteButton/VoteButton';
import { BOTTOM_MARGIN, HEIGHT } from '@/components/posts/PostCard/layout';
import { IS_IOS } from '@/config/build';
import {
  photoBorderRadius,
  VOTE_BUTTON_MARGIN_HORIZONTAL,
  VOTE_BUTTON_PADDING,
} from '@/config/capture';
import { HEADER_HEIGHT } from '@/config/layout';
import { isScreenSmall } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';

const OFFSET = 8;
const BORDER_WIDTH = 1;
const PLATFORM_OFFSET = IS_IOS ? (isScreenSmall ? 50 : 0) : isScreenSmall ? 72 : 32;
/** Radius of the ring around the up-vote button. */
const RING_RADIUS = VOTE_BUTTON_PADDING + VOTE_BUTTON_SIZE / 2 + BORDER_WIDTH;

/** The look of a zone, for a plain view. */
export const DASH_BORDER_STYLES = {
  overflow: 'hidden',
  borderWidth: BORDER_WIDTH,
  borderStyle: 'dashed',
  borderColor: COLORS.white,
  backgroundColor: COLORS.transparentRedLight,
} as const;

/** A filled zone with a dashed line along its open edge. `rest` closes the outline. */
const Zone = ({ edge, rest }: { edge: string; rest: string }) => (
  <>
    <Path d={`${edge} ${rest} Z`} fill={COLORS.transparentRedLight} />
    <Path
      d={edge}
      fill="none"
      stroke={COLORS.white}
      strokeWidth={BORDER_WIDTH}
      strokeDasharray={[3, 3.5]}
    />
  </>
);

/** Marks where the feed's header, buttons and tab bar will cover the photo. */
export function TagsPreviewOverlay() {
  const { screenWidth: width, screenHeight: height, topInset, bottomInset } = useLayout();
  const headerEnd = topInset + HEADER_HEIGHT + OFFSET;
  const foot = bottomInset + 0.75 * width + HEIGHT + BOTTOM_MARGIN;
  const footStart = height - foot + 0.25 * height + PLATFORM_OFFSET;
  const ringLeft = width - 2 * RING_RADIUS + VOTE_BUTTON_MARGIN_HORIZONTAL;
  const ringMiddle = height / 2 + 2 * BORDER_WIDTH;
  const ring = `a ${RING_RADIUS} ${RING_RADIUS} 0 0 1 ${2 * RING_RADIUS} 0`;
  return (
    <View aria-hidden style={styles.zones}>
      <Svg width={width} height={height}>
        <Zone edge={`M 0 ${headerEnd} H ${width}`} rest="V 0 H 0" />
        <Zone
          edge={`M 0 ${footStart} H ${ringLeft} V ${ringMiddle} ${ring}`}
          rest={`V ${height} H 0`}
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  zones: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderRadius: photoBorderRadius,
    pointerEvents: 'none',
  },
});
