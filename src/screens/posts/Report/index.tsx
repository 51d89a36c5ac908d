import { StyleSheet, View } from 'react-native';
import { useNotification } from '@/hooks/shell/notices';
import { trackReported } from '@/hooks/shell/tracking';
import { t, tFromData } from '@/i18n/t';
import type { RouteParams } from '@/routes/params';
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

type Props = { params?: RouteParams<'Report'>; onClosePress?: () => void };

/** What a report is about; the parameters hold those that apply. */
const FIELDS = ['type', 'userId', 'postId', 'commentId', 'liveId', 'replyTo'] as const;

const REASONS = { SPAM: 'spam', INAPPROPRIATE: 'inappropriate' } as const;

/** Reports something as spam or as improper. Whoever opened it decides whether the server is told. */
export default function ReportModal({ params = {}, onClosePress }: Props) {
  const { show } = useNotification();
  const report = (reason: (typeof REASONS)[keyof typeof REASONS]) => () => {
    onClosePress?.();
    const given = FIELDS.filter(field => params[field]).map(field => [field, params[field]]);
    trackReported({ ...Object.fromEntries(given), option: reason });
    show({ title: t('report.success') });
    params.onSelect?.(reason);
  };
  return (
    <View style={styles.content}>
      <BoldText role="heading" fontSize={26} style={styles.title}>
        {tFromData('report', params.type ?? '', { defaultValue: '' })}
      </BoldText>
      <Reason text={t('report.spam')} onPress={report(REASONS.SPAM)} />
      <Reason text={t('report.inappropiate')} onPress={report(REASONS.INAPPROPRIATE)} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 32, paddingBottom: 12, gap: 12 },
  title: { textAlign: 'center', marginBottom: 20 },
});
