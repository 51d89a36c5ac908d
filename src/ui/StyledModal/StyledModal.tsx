import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import {
  KeyboardScrollView,
  type KeyboardScrollViewProps,
} from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

type Props = Pick<
  KeyboardScrollViewProps,
  'keyboardOffset' | 'scrollEnabled' | 'keyboardDismissMode'
> & {
  /** The header's title. */
  header?: ReactNode;
  headerLeft?: ComponentType;
  headerRight?: ComponentType;
  /** Puts the header above the body, even without a left or right part. By default it then floats. */
  forceHeaderTransparent?: boolean;
  headerHeight?: number;
  headerOffset?: number;
  paddingHorizontal?: number;
  /** Stays at the bottom while the body scrolls. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The frame of modals that hold a form or a short flow. */
export function StyledModal({
  header,
  headerLeft,
  headerRight,
  forceHeaderTransparent = false,
  headerHeight = 24,
  headerOffset = 20,
  paddingHorizontal = 20,
  footer,
  style,
  children,
  ...body
}: Props) {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const isFloating = !forceHeaderTransparent && !headerLeft && !headerRight;
  return (
    <ScreenHeader
      title={header}
      headerLeft={headerLeft}
      headerRight={headerRight}
      headerTransparent={isFloating}
      headerStyle={[styles.header, { marginTop: headerOffset, height: headerHeight }]}
    >
      <KeyboardScrollView
        {...body}
        testID={TEST_IDS.styledModalScrollContainer}
        style={[styles.body, style]}
        contentContainerStyle={[
          styles.content,
          {
            paddingHorizontal,
            paddingTop: isFloating ? headerHeight + headerOffset : 0,
            paddingBottom: bottomInset || 30,
          },
        ]}
      >
        {children}
      </KeyboardScrollView>
      {footer}
    </ScreenHeader>
  );
}

const background = { backgroundColor: setTheme(COLORS.white, COLORS.background) };

const useStyles = createStyles({
  header: { ...background, borderBottomWidth: 0 },
  body: { ...background, flex: 1 },
  content: { flexGrow: 1 },
});
