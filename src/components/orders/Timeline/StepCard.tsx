import type { ReactNode } from 'react';
import { View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BoldText, RegularText } from '@/ui/Text/Text';

type Props = { title: string; subtitle: string; children?: ReactNode };

/** A box in a step for a date that matters to the customer. */
export function StepCard({ title, subtitle, children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <BoldText fontSize={11} style={styles.text}>
          {title}
        </BoldText>
        <RegularText fontSize={10} color={COLORS.grey5} style={styles.text}>
          {subtitle}
        </RegularText>
      </View>
      {children}
    </View>
  );
}

const useStyles = createStyles({
  card: {
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: setTheme(COLORS.grey45, COLORS.containerBackground),
  },
  header: { gap: 4, padding: 14, backgroundColor: setTheme(COLORS.grey2, COLORS.grey22) },
  text: { textAlign: 'center' },
});
