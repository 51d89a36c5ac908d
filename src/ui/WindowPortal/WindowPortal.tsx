import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export type WindowPortalProps = {
  /** Outside iOS: gives the children a layer of their own over the whole parent. */
  useView?: boolean;
  /** Touches pass through the children too, not only beside them. */
  untouchable?: boolean;
  children?: ReactNode;
};

/** On Android and in the browser the children stay in place: the app's root draws overlays last. */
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
