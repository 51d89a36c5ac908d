import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { WindowPortalProps } from './WindowPortal';

/** Lifts its children above every screen, the system's own modal sheets included. */
export function WindowPortal({ untouchable, children }: WindowPortalProps) {
  return (
    // The screens below stay within a screen reader's reach: a notice closes nothing off.
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      <View pointerEvents={untouchable ? 'none' : 'box-none'} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}
