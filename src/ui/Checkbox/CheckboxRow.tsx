import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { CheckMark } from '@/ui/CheckMark/CheckMark';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = { text: string; checked: boolean; disabled?: boolean; onPress: () => void };

export function CheckboxRow({ text, checked, disabled = false, onPress }: Props) {
  const lightBox = { rectFill: disabled ? COLORS.grey4 : COLORS.secondary };
  const darkBox = {
    rectFill: COLORS.background,
    pathFill: disabled ? COLORS.grey16 : COLORS.primary,
    fill: COLORS.background,
    // A ticked box is as dark as the screen: without an edge only its tick would show.
    stroke: disabled ? COLORS.grey16 : COLORS.grey5,
  };
  const textColor = useTheme(
    disabled ? COLORS.grey4 : COLORS.black,
    disabled ? COLORS.grey16 : COLORS.grey4,
  );
  return (
    <CheckTouchable
      role="checkbox"
      checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <CheckMark checked={checked} {...useTheme(lightBox, darkBox)} />
      <SemiBoldText fontSize={12} color={textColor} style={styles.text}>
        {text}
      </SemiBoldText>
    </CheckTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  text: { flexShrink: 1, marginLeft: 10 },
});
