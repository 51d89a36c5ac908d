import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Screen, ScreenContainer } from 'react-native-screens';

/** Screens that lie over one another. */
export function Layers({ children }: { children: ReactNode }) {
  return <ScreenContainer style={styles.fill}>{children}</ScreenContainer>;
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
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
