import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { WindowPortalProps } from './types';

/** Lifts its children above every screen, the system's own modal sheets included. */
export function WindowPortal({ children }: WindowPortalProps) {
  return (
    // The screens below stay within a screen reader's reach: a notice closes nothing off.
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      <View style={[StyleSheet.absoluteFill, styles.untouched]}>{children}</View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'box-none' } });
