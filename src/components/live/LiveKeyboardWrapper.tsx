import { StyleSheet, type ViewProps } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { KeyboardAvoidingView } from '@/platform/keyboard';

type Props = Pick<ViewProps, 'children' | 'pointerEvents' | 'aria-hidden'> & { disabled?: boolean };

/** Holds a show's controls at the bottom of the screen, and lifts them above the keyboard. */
export function LiveKeyboardWrapper({ disabled = false, ...view }: Props) {
  const { bottomInset } = useLayout();
  return (
    <KeyboardAvoidingView
      {...view}
      enabled={!disabled}
      bottomInset={bottomInset}
      style={[styles.wrapper, { bottom: bottomInset }]}
    />
  );
}

const styles = StyleSheet.create({
  wrapper: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
});
