import { StyleSheet, View } from 'react-native';
import { SemiBoldText } from '@/ui/Text/Text';
import { format } from '@/utils/dateTexts';

export const SCHEDULED_DATE_FORMAT = 'MMMM dd, yyyy';
export const SCHEDULED_TIME_FORMAT = 'hh:mm aaa';

/** The day of a show above its time. Nothing for a show without one. */
export function ScheduledDate({ date }: { date: Date | string | null | undefined }) {
  return date ? (
    <View style={styles.lines}>
      <SemiBoldText>{format(date, SCHEDULED_DATE_FORMAT)}</SemiBoldText>
      <SemiBoldText>{format(date, SCHEDULED_TIME_FORMAT)}</SemiBoldText>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  lines: { alignItems: 'center', gap: 10, marginBottom: 25 },
});
