import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { activeOpacity, hitSlop as defaultHitSlop } from '@/config/constants';
import { Spinner } from '@/platform/spinner';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { TouchArea } from '@/ui/TouchArea/TouchArea';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';

type IconProps = { fill?: string; size?: number; darkTheme?: boolean };

export type IconButtonProps = Pick<
  TouchableOpacityProps,
  'onPress' | 'disabled' | 'hitSlop' | 'testID' | 'accessible' | 'focusable'
> & {
  Icon: ComponentType<IconProps>;
  /** Goes on to the icon, like `iconSize` and `darkTheme`. */
  fill?: string;
  iconSize?: number;
  darkTheme?: boolean;
  /** What the button does, for those who don't see the icon. */
  accessibilityLabel?: string;
  /** Draws the loader in the icon's place; the button still answers. */
  isLoading?: boolean;
  Loader?: ComponentType;
  Touchable?: ComponentType<TouchableOpacityProps>;
  style?: StyleProp<ViewStyle>;
};

export function IconButton({
  Icon,
  fill,
  iconSize,
  darkTheme,
  accessibilityLabel,
  isLoading = false,
  Loader = DefaultLoader,
  Touchable = TouchableOpacity,
  hitSlop: givenHitSlop,
  ...touchable
}: IconButtonProps) {
  const hitSlop = givenHitSlop || defaultHitSlop;
  return (
    <Touchable
      role="button"
      accessible={!!accessibilityLabel}
      accessibilityLabel={accessibilityLabel}
      aria-busy={isLoading}
      activeOpacity={activeOpacity}
      hitSlop={hitSlop}
      {...touchable}
    >
      {isLoading ? <Loader /> : <Icon fill={fill} size={iconSize} darkTheme={darkTheme} />}
      <TouchArea slop={hitSlop} />
    </Touchable>
  );
}

function DefaultLoader() {
  return <Spinner size={24} color={useTheme(COLORS.black, COLORS.light)} />;
}
