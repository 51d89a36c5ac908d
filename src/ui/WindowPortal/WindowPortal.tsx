import { StyleSheet, View } from 'react-native';
import type { WindowPortalProps } from './types';

/** Here the children stand where the portal does; the app's root places its overlays last. */
export function WindowPortal({ useView, children }: WindowPortalProps) {
  if (!useView) return children;
  return <View style={[StyleSheet.absoluteFill, styles.untouched]}>{children}</View>;
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'box-none' } });
