import type { ReactNode } from 'react';
import { useLayout } from '@/hooks/core/layout';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { List, type ListProps } from '@/ui/List/List';
import { SemiBoldText } from '@/ui/Text/Text';

function ModalCloseButton() {
  return (
    <IconButton
      Icon={CloseIcon}
      iconSize={12}
      fill={COLORS.grey4}
      accessibilityLabel={t('liveControls.close')}
      onPress={useCloseScreen()}
      style={useStyles().disc}
    />
  );
}

/** A modal of a show around a list. The scroll view of `StyledModal` would recycle no rows. */
export function LiveSheet({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <KeyboardAvoidingView bottomInset={useLayout().bottomInset} style={styles.sheet}>
      <ModalCloseButton />
      <SemiBoldText role="heading" style={styles.title}>
        {title}
      </SemiBoldText>
      {children}
    </KeyboardAvoidingView>
  );
}

/** A list that reaches the bottom of the screen, perhaps under a search field. */
export function SheetList<Item>(list: ListProps<Item>) {
  return (
    <List
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingBottom: useLayout().bottomInset + 16 }}
      {...list}
    />
  );
}

const useStyles = createStyles({
  disc: {
    position: 'absolute',
    top: 20,
    right: 16,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 16,
    backgroundColor: setTheme(COLORS.grey7, COLORS.grey22),
  },
  sheet: {
    flex: 1,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  title: {
    marginTop: 44,
    marginBottom: 12,
    marginHorizontal: 24,
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
  },
});
