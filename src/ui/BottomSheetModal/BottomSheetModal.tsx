import type { ReactNode } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useIsFocused } from '@/hooks/core/navigation';
import { useBackHandler } from '@/hooks/core/useBackHandler';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton, type IconButtonProps } from '@/ui/IconButton/IconButton';

type Props = {
  withCloseButton?: boolean;
  /** Called first when the sheet closes by its backdrop or its close button. */
  onClosePress?: () => void;
  /** Override the close button's own properties. */
  closeButtonProps?: Partial<IconButtonProps>;
  closeSide?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The content of a modal route as a sheet at the bottom. A press above it goes back. */
export function BottomSheetModal({
  withCloseButton = false,
  onClosePress,
  closeButtonProps,
  closeSide = 'right',
  style,
  children,
}: Props) {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const closeColor = useTheme(COLORS.grey4, COLORS.white);
  const close = useClose(onClosePress);
  return (
    <View style={styles.screen}>
      <Pressable role="button" accessibilityLabel="Close" onPress={close} style={styles.backdrop} />
      <View style={[styles.sheet, { paddingBottom: bottomInset + 16 }, style]}>
        {withCloseButton && (
          <IconButton
            Icon={CloseIcon}
            iconSize={10}
            fill={closeColor}
            accessibilityLabel="Close"
            testID={ACCESSIBILITY.PromptCloseButton}
            onPress={close}
            style={[styles.close, { [closeSide]: 16 }]}
            {...closeButtonProps}
          />
        )}
        {children}
      </View>
    </View>
  );
}

const useClose = (onClosePress?: () => void) => {
  const close = useGoBackSoon(onClosePress);
  // The phone's back button does nothing here, but a browser's Escape key is the way out.
  useBackHandler(Platform.OS === 'web' ? close : () => {}, useIsFocused());
  return close;
};

const useStyles = createStyles({
  screen: { flex: 1 },
  backdrop: { flex: 1 },
  sheet: {
    flexShrink: 0,
    alignItems: 'center',
    paddingTop: 36,
    paddingHorizontal: 24,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  close: {
    position: 'absolute',
    top: 20,
    zIndex: 10,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: setTheme(COLORS.grey7, COLORS.grey22),
  },
});
