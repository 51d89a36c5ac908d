import type { ComponentType } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { activeOpacity, hitSlop } from '@/config/constants';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';
import { Triangle } from './Triangle';

export const VOTE_BUTTON_SIZE = 60;

type IconProps = { size?: number; color?: string };

export function UpvoteIcon({ size = 28, color = COLORS.white }: IconProps) {
  return <Icon name="upvote" size={size} color={color} />;
}
export function DownvoteIcon({ size = 28, color = COLORS.white }: IconProps) {
  return <Icon name="downvote" size={size} color={color} />;
}

const TOOLTIP_HEIGHT = 96;
const TOOLTIP_WIDTH = 30;
const TOOLTIP_BORDER_RADIUS = 10;
const TRIANGLE_SIZE = 10;
const TRIANGLE_BASE_TO_BRANCH = 0.8;
/** From the top of the label's box, before it is turned, to the top of the button below it. */
const ABOVE_BUTTON = 76;

/** Stands upright above the button of the viewer's own vote and points at it. */
function VotedTooltip({ voteTooltipText }: { voteTooltipText?: string }) {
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

type Props = {
  /** Without it the button only illustrates. */
  onVote?: () => void;
  Icon: ComponentType<IconProps>;
  /** What a screen reader says. */
  label?: string;
  /** A text is shown as it is. */
  voteCount?: number | string;
  isVoted?: boolean;
  voteTooltipText?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabelButton?: string;
  accessibilityLabelCount?: string;
};

export function VoteButton({
  onVote,
  Icon: Glyph,
  label,
  voteCount,
  isVoted = false,
  voteTooltipText,
  backgroundColor = COLORS.transparent,
  style,
  accessibilityLabelButton,
  accessibilityLabelCount,
}: Props) {
  return (
    <View style={[styles.column, style]}>
      {isVoted && <VotedTooltip voteTooltipText={voteTooltipText} />}
      <Pressable
        {...(accessibilityLabelButton && testProps(accessibilityLabelButton))}
        role="button"
        accessibilityLabel={label}
        hitSlop={hitSlop}
        disabled={!onVote}
        onPress={onVote}
        style={({ pressed }) => [
          styles.disc,
          { backgroundColor, opacity: pressed ? activeOpacity : 1 },
        ]}
      >
        <Glyph />
        <SemiBoldText
          {...(accessibilityLabelCount && testProps(accessibilityLabelCount))}
          fontSize={12}
          color={COLORS.white}
          style={styles.count}
        >
          {typeof voteCount === 'string' ? voteCount : getRoundNumber(voteCount)}
        </SemiBoldText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', alignItems: 'center' },
  disc: {
    width: VOTE_BUTTON_SIZE,
    height: VOTE_BUTTON_SIZE,
    borderRadius: VOTE_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { marginTop: 2, textAlign: 'center' },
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
