import { StyleSheet } from 'react-native';
import { BoldText, type TextProps } from '@/ui/Text/Text';

/** The small heading of a sign-in step. */
export function StepTitle({ children }: Pick<TextProps, 'children'>) {
  return (
    <BoldText fontSize={10} style={styles.title}>
      {children}
    </BoldText>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 0, marginBottom: 24, textAlign: 'center', textTransform: 'uppercase' },
});
