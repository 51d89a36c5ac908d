import type { ComponentType, ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HEADER_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = {
  /** A text is cut to one line; a view is drawn as it is. */
  title?: ReactNode;
  /** The room that a text leaves on each side. */
  titleInset?: number;
  headerLeft?: ComponentType;
  /** An element where it needs the screen's values: a form's Save button. */
  headerRight?: ComponentType | ReactElement;
  /** The header floats over the content and lets touches through to it. */
  headerTransparent?: boolean;
  hideHeader?: boolean;
  /** The safe area's height when absent or 0. */
  topMargin?: number;
  noBorder?: boolean;
  /** Shows the border below the header in the dark theme too. */
  darkThemeWithBorder?: boolean;
  /** Its background also fills the safe area above the header. */
  headerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A screen's header and its content. There is no view around them: the parent lays them out. */
export function ScreenHeader({
  title,
  titleInset = 60,
  headerLeft: Left,
  headerRight: Right,
  headerTransparent = false,
  hideHeader = false,
  topMargin,
  noBorder = false,
  darkThemeWithBorder = false,
  headerStyle,
  children,
}: Props) {
  const styles = useStyles();
  const { topInset } = useLayout();
  if (hideHeader || !(title || Left || Right)) {
    return children;
  }

  const border = darkThemeWithBorder ? styles.borderInBothThemes : styles.border;
  const row = (
    <View
      style={[
        styles.row,
        { marginTop: topMargin || topInset },
        headerTransparent ? styles.floating : !noBorder && border,
        headerStyle,
      ]}
    >
      {typeof title === 'string' ? (
        <SemiBoldText
          role="heading"
          numberOfLines={1}
          style={[styles.title, { paddingHorizontal: titleInset }]}
          {...testProps(ACCESSIBILITY.HeaderTitle)}
        >
          {title}
        </SemiBoldText>
      ) : (
        title
      )}
      {Left && (
        <View style={styles.left}>
          <Left />
        </View>
      )}
      {Right && <View style={styles.right}>{'props' in Right ? Right : <Right />}</View>}
    </View>
  );
  if (headerTransparent) {
    return (
      <>
        {children}
        {row}
      </>
    );
  }
  const { backgroundColor } = StyleSheet.flatten(headerStyle) ?? {};
  return (
    <>
      <View style={[styles.opaque, backgroundColor !== undefined && { backgroundColor }]}>
        {row}
      </View>
      {children}
    </>
  );
}

const border = { borderBottomWidth: 1 } as const;

const useStyles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: HEADER_HEIGHT,
  },
  floating: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  border: { ...border, borderColor: setTheme(COLORS.grey3, COLORS.transparent) },
  borderInBothThemes: { ...border, borderColor: setTheme(COLORS.grey3, COLORS.grey22) },
  opaque: { zIndex: 100, backgroundColor: setTheme(COLORS.light, COLORS.background) },
  title: { color: setTheme(COLORS.dark, COLORS.white) },
  left: { position: 'absolute', left: 16 },
  right: { position: 'absolute', right: 16 },
});
