import { View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText, Title } from '@/ui/Text/Text';

const STEPS = ([1, 2, 3, 4, 5] as const).map(step => t(`orders.howItWorks.step${step}Description`));

export function HowItWorksSteps() {
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <Title role="heading" style={styles.title}>
        {t('orders.howItWorks.title')}
      </Title>
      {STEPS.map(text => (
        <View key={text} style={styles.step}>
          <View style={styles.dot} />
          <RegularText style={styles.text}>{text}</RegularText>
        </View>
      ))}
    </View>
  );
}

const useStyles = createStyles({
  block: { gap: 12, paddingTop: 24, paddingHorizontal: 12 },
  title: { fontSize: 16, marginBottom: 4 },
  step: { flexDirection: 'row', gap: 12 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 7,
    borderRadius: 3,
    backgroundColor: setTheme(COLORS.dark, COLORS.light),
  },
  text: { flex: 1, fontSize: 13, lineHeight: 20 },
});
