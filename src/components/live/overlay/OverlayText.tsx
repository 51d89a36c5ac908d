import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { SemiBoldText, type TextProps } from '@/ui/Text/Text';

/** What an overlay has to say. */
export function OverlayText({ style, ...props }: TextProps) {
  return <SemiBoldText aria-live="polite" {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 20, textAlign: 'center', color: COLORS.white },
});
