import type { ReactNode } from 'react';
import { useLayout } from '@/hooks/core/layout';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { List, type ListProps } from '@/ui/List/List';
import { SemiBoldText } from '@/ui/Text/Text';
import { ModalCloseButton } from './ModalCloseButton';

/** A modal of a show that holds a list. `StyledModal` would scroll around it, and undo its recycling. */
export function LiveSheet({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <KeyboardAvoidingView style={styles.sheet}>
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
