import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen, ScreenContainer } from 'react-native-screens';

export type LayersProps = {
  /** Something else lies over all of them, and they are out of reach. */
  isCovered?: boolean;
  children: ReactNode;
};

/** Screens that lie over one another. */
export function Layers({ isCovered = false, children }: LayersProps) {
  return (
    <Inert isInert={isCovered}>
      <ScreenContainer style={styles.fill}>{children}</ScreenContainer>
    </Inert>
  );
}

export type LayerProps = {
  /** `behind` is still seen, but out of reach; `hidden` is kept, but not drawn. */
  place: 'front' | 'behind' | 'hidden';
  children: ReactNode;
};

const ACTIVITY = { front: 2, behind: 1, hidden: 0 } as const;

export function Layer({ place, children }: LayerProps) {
  return (
    <Screen activityState={ACTIVITY[place]} style={StyleSheet.absoluteFill}>
      <Inert isInert={place === 'behind'}>{children}</Inert>
    </Screen>
  );
}

/**
 * Keeps fingers and screen readers out, which react-native-screens does not for a screen in sight.
 * Never flattened: its children would move to another native parent at each change.
 */
function Inert({ isInert, children }: { isInert: boolean; children: ReactNode }) {
  return (
    <View
      collapsable={false}
      aria-hidden={isInert}
      pointerEvents={isInert ? 'none' : 'box-none'}
      style={styles.fill}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
