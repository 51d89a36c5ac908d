import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText, type TextProps } from '@/ui/Text/Text';

type Props = {
  label: string;
  Icon?: ComponentType;
  onPress: () => void;
  testID?: string;
  borderColor?: string;
  labelStyle?: TextProps['style'];
};

/** One of the ways to sign in. */
export function PillButton({ label, labelStyle, borderColor, ...button }: Props) {
  const themedBorder = useTheme(COLORS.grey4, COLORS.outlineDarkButton);
  return (
    <Button
      {...button}
      size="large"
      type="transparent"
      outline
      borderColor={borderColor ?? themedBorder}
      style={styles.button}
    >
      <SemiBoldText style={labelStyle}>{label}</SemiBoldText>
    </Button>
  );
}

const styles = StyleSheet.create({ button: { marginBottom: 12 } });
