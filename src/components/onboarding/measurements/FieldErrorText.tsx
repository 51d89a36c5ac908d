import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { RegularText } from '@/ui/Text/Text';

type Props = {
  /** Lies in the gap under the field, and takes no room of its own. */
  isInline?: boolean;
  children: string;
};

export function FieldErrorText({ isInline = false, children }: Props) {
  return (
    <RegularText
      accessibilityLiveRegion="polite"
      color={COLORS.red}
      style={[styles.text, isInline ? styles.inline : styles.block]}
    >
      {children}
    </RegularText>
  );
}

const styles = StyleSheet.create({
  text: { bottom: 2, textAlign: 'center' },
  inline: { position: 'absolute', left: 0, right: 0, fontSize: 11 },
  block: { marginTop: 32 },
});
