import { StyleSheet, View } from 'react-native';
import type { WindowPortalProps } from './types';

/** Here the children stand where the portal does; the app's root places its overlays last. */
export function WindowPortal({ useView, untouchable, children }: WindowPortalProps) {
  if (!useView) {
    return children;
  }
  return (
    <View pointerEvents={untouchable ? 'none' : 'box-none'} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
