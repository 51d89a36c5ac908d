import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export type WindowPortalProps = {
  /** Outside iOS: gives the children a layer of their own over the whole parent. */
  useView?: boolean;
  /** The children take no touches either. */
  untouchable?: boolean;
  children?: ReactNode;
};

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
