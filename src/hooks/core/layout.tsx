import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { IS_IOS } from '@/config/build';
import { screenHeight, screenWidth } from '@/config/screen';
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

const [SHOWN, HIDDEN] = IS_IOS
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The height of the keyboard on the screen: 0 while it is hidden. */
export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(() =>
    Keyboard.isVisible() ? (Keyboard.metrics()?.height ?? 0) : 0,
  );
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(SHOWN, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener(HIDDEN, () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) {
        subscription.remove();
      }
    };
  }, []);
  return height;
};

const KeyboardHeightContext = createContext(0);

export function KeyboardHeightProvider({ children }: { children?: ReactNode }) {
  return <KeyboardHeightContext value={useKeyboardHeight()}>{children}</KeyboardHeightContext>;
}

export const useKeyboardHeightContext = () => useContext(KeyboardHeightContext);

const styles = StyleSheet.create({ root: { flex: 1 } });
