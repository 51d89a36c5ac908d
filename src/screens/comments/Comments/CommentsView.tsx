import type { ReactNode } from 'react';
import { Keyboard, Pressable, View } from 'react-native';
import { IS_ANDROID } from '@/config/build';
import { useAppReopened } from '@/hooks/core/appState';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { SemiBoldText } from '@/ui/Text/Text';
import { BODY_HEIGHT } from './layout';

type Props = {
  commentsCount: number;
  onClosePress: () => void;
  children: ReactNode;
  footer: ReactNode;
};

export function CommentsView({ commentsCount, onClosePress, children, footer }: Props) {
  const styles = useStyles();
  const { topInset, bottomInset } = useLayout();
  useAppReopened(() => IS_ANDROID && Keyboard.dismiss());
  return (
    <KeyboardAvoidingView
      bottomInset={bottomInset}
      style={[styles.column, { paddingTop: topInset }]}
    >
      {/* The close button does the same for those who don't see it. */}
      <Pressable aria-hidden tabIndex={-1} style={styles.closeArea} onPress={onClosePress} />
      <View style={[styles.surface, styles.header]}>
        <SemiBoldText role="heading" fontSize={15} testID={ACCESSIBILITY.CommentHeader}>
          {t('comments.modalTitle', { commentsCount })}
        </SemiBoldText>
        <IconButton
          Icon={CloseIcon}
          fill={useTheme(COLORS.ink, COLORS.white)}
          accessibilityLabel={t('accessory.close')}
          testID={ACCESSIBILITY.CommentCloseModalButton}
          onPress={onClosePress}
          style={styles.close}
        />
      </View>
      <View style={[styles.surface, styles.body]}>{children}</View>
      <View style={[styles.surface, { paddingBottom: bottomInset }]}>{footer}</View>
    </KeyboardAvoidingView>
  );
}

const useStyles = createStyles({
  column: { flex: 1 },
  closeArea: { flexGrow: 5, flexShrink: 2 },
  // The overlap hides the seams that fractions of a point leave between the parts.
  surface: { marginTop: -1, backgroundColor: setTheme(COLORS.white, COLORS.containerBackground) },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 56,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  close: { position: 'absolute', right: 20 },
  body: { flexGrow: 1, flexShrink: 2, maxHeight: BODY_HEIGHT, overflow: 'hidden' },
});
