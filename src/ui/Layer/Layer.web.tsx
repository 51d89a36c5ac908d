import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayerProps } from './Layer';

export function Layers({ children }: { children: ReactNode }) {
  return <View style={styles.fill}>{children}</View>;
}

export function Layer({ place, children }: LayerProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    // No key, pointer or screen reader gets behind the screen in front.
    (view.current as unknown as HTMLElement).inert = place !== 'front';
  }, [place]);
  return (
    <View ref={view} style={[StyleSheet.absoluteFill, place === 'hidden' && styles.hidden]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  // Not `display`: without a size, lists would forget what they showed.
  hidden: { visibility: 'hidden' } as object,
});
