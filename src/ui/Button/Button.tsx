import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { activeOpacity } from '@/config/constants';
import { Gradient } from '@/platform/gradient';
import { COLORS } from '@/theme/colors';
import { useDarkTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';
import { ButtonLoader } from './ButtonLoader';
import {
  BUTTON_SIZES,
  BUTTON_TYPES,
  type ButtonSize,
  type ButtonType,
  gradientColors,
  gradientColors2,
  size as sizes,
  type as types,
} from './looks';

const DISABLED_OPACITY = 0.3;

type TouchableProps = Pick<
  TouchableOpacityProps,
  'accessible' | 'accessibilityLabel' | 'accessibilityHint' | 'hitSlop' | 'testID'
>;

export type ButtonProps = TouchableProps & {
  /** A text becomes the label; anything else is drawn as it is. */
  children?: ReactNode;
  size?: ButtonSize;
  type?: ButtonType;
  outline?: boolean;
  /** Comes as often as the customer taps: debounce what navigates or calls the server. */
  onPress?: () => void;
  /** For taps while the button is disabled or loading. */
  onPressDisabled?: () => void;
  disabled?: boolean;
  /** Disabled, and reports no taps either. */
  fullyDisabled?: boolean;
  isLoading?: boolean;
  /** Stands apart from the label: at the left edge, unless `IconWrapper` puts it elsewhere. */
  Icon?: ComponentType;
  LeftIcon?: ComponentType;
  RightIcon?: ComponentType;
  IconWrapper?: ComponentType<{ children: ReactNode }>;
  Loader?: ComponentType<{ color: string }>;
  uppercase?: boolean;
  numberOfLines?: number;
  fontSize?: number;
  borderColor?: string;
  disableGradient?: boolean;
  secondaryGradient?: boolean;
  /** Takes the place of the touchable that fades under the finger. */
  component?: ComponentType<TouchableOpacityProps>;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

function BaseButton({
  children,
  size = 'medium',
  type = 'primary',
  outline = false,
  onPress,
  onPressDisabled,
  disabled = false,
  fullyDisabled = false,
  isLoading = false,
  Icon,
  LeftIcon,
  RightIcon,
  IconWrapper = AtLeftEdge,
  Loader = ButtonLoader,
  uppercase = false,
  numberOfLines,
  fontSize,
  borderColor,
  disableGradient = false,
  secondaryGradient = false,
  component: Touchable = TouchableOpacity,
  style,
  contentContainerStyle,
  ...touchable
}: ButtonProps) {
  const darkTheme = useDarkTheme();
  const measures = BUTTON_SIZES[size];
  const colors = BUTTON_TYPES[type];
  const isDimmed = disabled || fullyDisabled;
  const isInert = isDimmed || isLoading;
  const hasGradient = type === 'primary' && !outline && !disableGradient;
  const fill = isDimmed && !darkTheme ? COLORS.primary : colors.backgroundColor;
  const labelColor = outline ? colors.colorOutline : colors.color;

  const draw = (Part: ComponentType) => (isLoading ? <Loader color={labelColor} /> : <Part />);
  const isLoaderAlone = isLoading && !Icon && !LeftIcon && !RightIcon;
  const isText = typeof children === 'string' || typeof children === 'number';
  const content = (
    <>
      {Icon && <IconWrapper>{draw(Icon)}</IconWrapper>}
      {isLoaderAlone && (
        <AtLeftEdge>
          <Loader color={labelColor} />
        </AtLeftEdge>
      )}
      {LeftIcon && <View style={{ marginRight: measures.iconPadding }}>{draw(LeftIcon)}</View>}
      {isText ? (
        <SemiBoldText
          color={labelColor}
          fontSize={fontSize ?? measures.fontSize}
          numberOfLines={numberOfLines}
          testID={touchable.testID && `${touchable.testID}Text`}
          style={[styles.label, uppercase && styles.uppercase]}
        >
          {children}
        </SemiBoldText>
      ) : (
        children
      )}
      {RightIcon && <View style={{ marginLeft: measures.iconPadding }}>{draw(RightIcon)}</View>}
    </>
  );
  const row = [
    styles.row,
    {
      paddingLeft: LeftIcon ? measures.paddingWithIcon : measures.padding,
      paddingRight: RightIcon ? measures.paddingWithIcon : measures.padding,
    },
    hasGradient && styles.fill,
    contentContainerStyle,
  ];

  return (
    <Touchable
      role="button"
      // A browser sends no clicks to a disabled button.
      aria-disabled={isDimmed && !onPressDisabled}
      aria-busy={isLoading}
      {...touchable}
      // On phones `false` would overrule `aria-disabled`.
      disabled={fullyDisabled || undefined}
      onPress={isInert ? onPressDisabled : onPress}
      activeOpacity={isDimmed ? DISABLED_OPACITY : activeOpacity}
      style={[
        styles.frame,
        {
          height: measures.height,
          borderRadius: measures.borderRadius,
          backgroundColor: outline ? COLORS.transparent : fill,
          borderColor: borderColor ?? (outline ? colors.backgroundColor : COLORS.transparent),
        },
        isDimmed && styles.dimmed,
        hasGradient && styles.clipped,
        style,
      ]}
    >
      {hasGradient ? (
        <Gradient
          colors={secondaryGradient ? gradientColors2 : gradientColors}
          angle={secondaryGradient ? 0 : 45}
          // Chromium can lose the frame's round clip inside a list.
          style={[
            row,
            { borderRadius: StyleSheet.flatten(style)?.borderRadius ?? measures.borderRadius },
          ]}
        >
          {content}
        </Gradient>
      ) : (
        <View style={row}>{content}</View>
      )}
    </Touchable>
  );
}

/** The app's button: `Button.size` and `Button.type` list its sizes and looks. */
export const Button = Object.assign(BaseButton, { size: sizes, type: types });

function AtLeftEdge({ children }: { children: ReactNode }) {
  return <View style={styles.atLeftEdge}>{children}</View>;
}

const styles = StyleSheet.create({
  frame: { justifyContent: 'center', borderWidth: 1 },
  dimmed: { opacity: DISABLED_OPACITY },
  clipped: { padding: 0, borderWidth: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  atLeftEdge: { position: 'absolute', left: 16, top: 0, bottom: 0, justifyContent: 'center' },
  label: { flexShrink: 1, textAlign: 'center' },
  uppercase: { textTransform: 'uppercase' },
});
