import type { ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BoldText } from '@/ui/Text/Text';

/** A grey box that says how it stands with a product's reviews. */
export function ReviewsNote({ text, children }: { text: string; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <BoldText style={styles.text}>{text}</BoldText>
      {children}
    </View>
  );
}

export function NoMoreReviewsNote() {
  return (
    <View style={useStyles().belowGrid}>
      <ReviewsNote text={t('howOthersWearIt.noMoreReviews')} />
    </View>
  );
}

const useStyles = createStyles({
  box: {
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 8,
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey27),
  },
  text: { fontSize: 13, textAlign: 'center' },
  belowGrid: { marginHorizontal: 16, marginBottom: 16 },
});
