import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { SemiBoldText } from '@/ui/Text/Text';
import { Triangle } from './Triangle';

const TOOLTIP_HEIGHT = 96;
const TOOLTIP_WIDTH = 30;
const TOOLTIP_BORDER_RADIUS = 10;
const TRIANGLE_SIZE = 10;
const TRIANGLE_BASE_TO_BRANCH = 0.8;
/** From the top of the label's box, before it is turned, to the top of the button below it. */
const ABOVE_BUTTON = 76;

/** Stands upright above the button of the viewer's own vote and points at it. */
export function VotedTooltip({ voteTooltipText }: { voteTooltipText?: string }) {
  return (
    <View pointerEvents="none" style={styles.label}>
      <SemiBoldText
        {...testProps(ACCESSIBILITY.FeedYouVotedText)}
        fontSize={11}
        color={COLORS.black}
        numberOfLines={1}
      >
        {voteTooltipText}
      </SemiBoldText>
      <Triangle
        color={COLORS.white}
        size={TRIANGLE_SIZE}
        baseToBranch={TRIANGLE_BASE_TO_BRANCH}
        direction="right"
        style={styles.pointer}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    top: -ABOVE_BUTTON,
    width: TOOLTIP_HEIGHT,
    height: TOOLTIP_WIDTH,
    borderRadius: TOOLTIP_BORDER_RADIUS,
    backgroundColor: COLORS.white,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '90deg' }],
  },
  pointer: { position: 'absolute', right: -TRIANGLE_SIZE },
});
