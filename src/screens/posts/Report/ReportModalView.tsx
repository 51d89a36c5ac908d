import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { BoldText, SemiBoldText } from '@/ui/Text/Text';

type ReasonProps = { text: string; onPress: () => void };

/** The white button's own outline and label can't be seen on the light theme's card. */
function Reason({ text, onPress }: ReasonProps) {
  const borderColor = useTheme(COLORS.dark, COLORS.white);
  return (
    <Button size="large" type="white" outline borderColor={borderColor} onPress={onPress}>
      <SemiBoldText>{text}</SemiBoldText>
    </Button>
  );
}

type Props = { title: string; onPressSpam: () => void; onPressInappropriate: () => void };

export function ReportModalView({ title, onPressSpam, onPressInappropriate }: Props) {
  return (
    <View style={styles.content}>
      <BoldText role="heading" fontSize={26} style={styles.title}>
        {title}
      </BoldText>
      <Reason text={t('report.spam')} onPress={onPressSpam} />
      <Reason text={t('report.inappropiate')} onPress={onPressInappropriate} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 32, paddingBottom: 12, gap: 12 },
  title: { textAlign: 'center', marginBottom: 20 },
});
