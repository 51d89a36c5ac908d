import { type ReactNode, useRef } from 'react';
import { LayoutAnimation, ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';

/** Left and right of the page's details. A strip reaches beyond it, to the edges of the screen. */
export const PAGE_MARGIN = 16;

export const animateNextLayout = () =>
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);

type Props = {
  label: string;
  /** Points from the left. The row starts there, and returns when its choices change. */
  startOffset: number;
  children: ReactNode;
};

/** A row of choices that scrolls sideways. */
export function Strip({ label, startOffset, children }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView
      ref={row}
      role="radiogroup"
      accessibilityLabel={label}
      horizontal
      directionalLockEnabled
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() =>
        row.current?.scrollTo({ x: Math.max(0, startOffset), animated: false })
      }
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -PAGE_MARGIN },
  content: { paddingLeft: 12, paddingRight: 24 },
});
