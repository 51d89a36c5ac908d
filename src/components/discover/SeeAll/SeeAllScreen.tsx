import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { SourceContextProvider, shopSource } from '@/hooks/catalogue/cartSource';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

type Props = { title: string; headerRight?: ComponentType; children: ReactNode };

/** The header and background of a screen that shows a whole list. */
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

/** A `SeeAllFrame` that tells analytics when a product in the cart came from a list of the Shop. */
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
