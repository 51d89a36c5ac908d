import { Platform } from 'react-native';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';

type Props = Omit<TouchableOpacityProps, 'role' | 'onPress'> & {
  role: 'checkbox' | 'radio';
  checked: boolean;
  onPress: () => void;
};

/** Something to be chosen or ticked. */
export function CheckTouchable({ role, checked, onPress, disabled, ...touchable }: Props) {
  // In a browser the space bar ticks a box; without this it would scroll the page.
  const keys = Platform.OS === 'web' && {
    onKeyDownCapture: (event: object) => {
      const { key } = event as KeyboardEvent;
      if (key !== ' ') {
        return;
      }
      (event as KeyboardEvent).preventDefault();
      if (!disabled) {
        onPress();
      }
    },
  };
  return (
    <TouchableOpacity
      role={role}
      aria-checked={checked}
      aria-disabled={!!disabled}
      {...touchable}
      {...keys}
      disabled={disabled}
      onPress={onPress}
    />
  );
}
