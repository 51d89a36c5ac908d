import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import type { LayerProps, LayersProps } from './Layer';

/** No key, pointer or screen reader gets into a view that is inert. */
const useInert = (isInert: boolean) => {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).inert = isInert;
  }, [isInert]);
  return view;
};

export function Layers({ isCovered = false, children }: LayersProps) {
  return (
    <View ref={useInert(isCovered)} style={styles.fill}>
      {children}
    </View>
  );
}

export function Layer({ place, children }: LayerProps) {
  return (
    <View
      ref={useInert(place !== 'front')}
      style={[StyleSheet.absoluteFill, place === 'hidden' && styles.hidden]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  // Not `display`: without a size, lists would forget what they showed. Visibility spares the browser
  // the drawing, but Reanimated makes what has faded in visible again: only opacity holds for all.
  hidden: { visibility: 'hidden', opacity: 0 } as object,
});
