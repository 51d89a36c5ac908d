import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { SourceContextProvider, shopSource } from '@/hooks/catalogue/cartSource';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

type Props = { title: string; headerRight?: ComponentType; children: ReactNode };

/** A whole list under its name and the way back. */
export function SeeAllFrame({ title, headerRight, children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <ScreenHeader
        title={title || undefined}
        headerLeft={BackButton}
        headerRight={headerRight}
        headerStyle={styles.header}
        noBorder
      >
        {children}
      </ScreenHeader>
    </View>
  );
}

/** A whole list of the shop. What is put into the cart from it is reported as from such a list. */
export function SeeAllScreen(props: Props) {
  return (
    <SourceContextProvider value={shopSource}>
      <SeeAllFrame {...props} />
    </SourceContextProvider>
  );
}

const useStyles = createStyles({
  screen: { flex: 1, backgroundColor: setTheme(COLORS.light, COLORS.background) },
  header: { justifyContent: 'flex-start' },
});
