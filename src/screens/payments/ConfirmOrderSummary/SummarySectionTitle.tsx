import type { ReactNode } from 'react';
import { View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

export function SummaryDivider() {
  return <View style={useStyles().divider} />;
}

/** The title of a section, with its actions at the right. */
export function SummarySectionTitle({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <SummaryDivider />
      <View style={useStyles().row}>
        <SemiBoldText role="heading" fontSize={13}>
          {title}
        </SemiBoldText>
        {children}
      </View>
    </>
  );
}

const useStyles = createStyles({
  divider: { height: 1, backgroundColor: setTheme(COLORS.grey3, COLORS.grey17) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
});
