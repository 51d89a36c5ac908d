import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenHeight, screenWidth } from '@/config/screen';
import { useKeyboardHeight } from '@/platform/keyboard/height';
import { useSafeAreaInsets } from '@/platform/safeArea';

type Layout = {
  /** The size of the app's root view, whichever way the phone is held. */
  screenWidth: number;
  screenHeight: number;
  /** What the system covers at the top and at the bottom. */
  topInset: number;
  bottomInset: number;
};

const LayoutContext = createContext<Layout>({
  screenWidth,
  screenHeight,
  topInset: 0,
  bottomInset: 0,
});

export function LayoutProvider({ children }: { children?: ReactNode }) {
  const [size, setSize] = useState({ screenWidth, screenHeight });
  const { top: topInset, bottom: bottomInset } = useSafeAreaInsets();
  const layout = useMemo(() => ({ ...size, topInset, bottomInset }), [size, topInset, bottomInset]);
  return (
    <View
      style={styles.root}
      onLayout={({ nativeEvent: { layout: now } }) =>
        setSize(before =>
          before.screenWidth === now.width && before.screenHeight === now.height
            ? before
            : { screenWidth: now.width, screenHeight: now.height },
        )
      }
    >
      <LayoutContext value={layout}>{children}</LayoutContext>
    </View>
  );
}

export const useLayout = () => useContext(LayoutContext);

const KeyboardHeightContext = createContext(0);

export function KeyboardHeightProvider({ children }: { children?: ReactNode }) {
  return <KeyboardHeightContext value={useKeyboardHeight()}>{children}</KeyboardHeightContext>;
}

export const useKeyboardHeightContext = () => useContext(KeyboardHeightContext);

export const useIsKeyboardShown = () => useKeyboardHeightContext() > 0;

const styles = StyleSheet.create({ root: { flex: 1 } });
