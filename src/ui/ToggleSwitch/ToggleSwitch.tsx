import { Platform, Pressable, StyleSheet, Switch, type SwitchProps, View } from 'react-native';
import { IS_ANDROID } from '@/config/build';
import { COLORS } from '@/theme/colors';

type Props = Pick<SwitchProps, 'disabled' | 'testID' | 'accessibilityLabel' | 'trackColor'> & {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** Called for a tap while the switch is disabled, to lead a guest to the sign-in for instance. */
  onPress?: () => void;
};

const colors = IS_ANDROID
  ? {
      trackColor: { true: COLORS.primary, false: COLORS.dark },
      thumbColor: COLORS.light,
      // react-native-web has a green of its own for the thumb of a switch that is on.
      ...(Platform.OS === 'web' && { activeThumbColor: COLORS.light }),
    }
  : { trackColor: { true: COLORS.primary } };

/** The app's on/off switch. */
export function ToggleSwitch({ onPress, ...props }: Props) {
  return (
    <View>
      <Switch {...colors} {...props} />
      {props.disabled && onPress && (
        <Pressable
          role="button"
          accessibilityLabel={props.accessibilityLabel}
          onPress={onPress}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}
