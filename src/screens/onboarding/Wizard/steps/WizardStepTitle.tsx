/*
 * Draws a step's title as a heading, with its own margins, text size and line height.
 */
import { StyleSheet } from 'react-native';
import { Title } from '@/ui/Text/Text';

export function WizardStepTitle({ children }: { children: string }) {
  return (
    <Title role="heading" style={styles.title}>
      {children}
    </Title>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8, marginBottom: 24, fontSize: 16, lineHeight: 24 },
});
