import { type ReactNode, useCallback } from 'react';
import { View } from 'react-native';
import { useEvent } from '@/hooks/core/useEvent';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { FilterResetButton } from './FilterResetButton';
import { ViewResultsButton } from './ResultsButton';

/** The ground of a filter sheet. */
export function Wrapper({ children }: { children: ReactNode }) {
  return <View style={useStyles().wrapper}>{children}</View>;
}

type Props = { title: string; onReset: () => void; children: ReactNode };

/** A sheet whose choices count at once: a header that resets them, and the way to their results. */
export function FilterSheet({ title, onReset, children }: Props) {
  const reset = useEvent(() => onReset());
  const drawReset = useCallback(() => <FilterResetButton onPress={reset} />, []);
  return (
    <Wrapper>
      <ScreenHeader
        title={title}
        headerLeft={BackButton}
        headerRight={drawReset}
        topMargin={6}
        darkThemeWithBorder
      >
        {children}
        <ViewResultsButton />
      </ScreenHeader>
    </Wrapper>
  );
}

const useStyles = createStyles({
  wrapper: { flex: 1, backgroundColor: setTheme(COLORS.light, COLORS.background) },
});
