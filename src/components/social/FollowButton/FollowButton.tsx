import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { useDarkTheme } from '@/theme/theme';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import {
  type FollowState,
  follow,
  getBackgroundColor,
  getBorderColor,
  getType,
} from './followStates';

const WIDTH = 88;

export type FollowButtonProps = Pick<
  ButtonProps,
  | 'outline'
  | 'disabled'
  | 'onPress'
  | 'hitSlop'
  | 'style'
  | 'contentContainerStyle'
  | 'fontSize'
  | 'size'
  | 'accessibilityLabel'
> & {
  title: string;
  followState: FollowState;
  /** Without fill and border. */
  link?: boolean;
};

/** The follow button of people and of brands. */
export function FollowButton({
  title,
  followState,
  link,
  size = Button.size.smedium,
  style,
  ...button
}: FollowButtonProps) {
  const backgroundColor = getBackgroundColor(followState, link);
  const borderColor = getBorderColor(followState, useDarkTheme(), link);
  return (
    <Button
      {...button}
      testID={TEST_IDS.followButton}
      type={getType(followState)}
      size={size}
      disableGradient={link}
      numberOfLines={1}
      style={[{ width: WIDTH, backgroundColor, borderColor }, style]}
    >
      {link && followState === follow ? (
        // The button's own label is white, which needs the fill.
        <SemiBoldText fontSize={12} color={COLORS.primary} numberOfLines={1}>
          {title}
        </SemiBoldText>
      ) : (
        title
      )}
    </Button>
  );
}
