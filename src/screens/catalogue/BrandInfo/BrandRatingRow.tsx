import { StyleSheet, View } from 'react-native';
import type { FeedbackTopic } from '@/api/records/catalogue';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';

const STARS = [1, 2, 3, 4, 5];

type Props = { type: FeedbackTopic; summary?: string; reviewsNo?: number; rate?: number };

export function BrandRatingRow({ type, summary, reviewsNo = 0, rate = 0 }: Props) {
  return (
    <View accessible style={styles.rating}>
      <RegularText fontSize={12} color={COLORS.grey5}>
        {t(`brandInfo.${type}Title`)} {t('brandInfo.reviewsCount', { count: reviewsNo })}
      </RegularText>
      <View style={styles.row}>
        <View role="img" aria-label={t('brandInfo.stars', { rate })} style={styles.stars}>
          {STARS.map(star =>
            star <= rate ? (
              <Icon key={star} name="starFilled" size={20} color={COLORS.orange} />
            ) : (
              <Icon key={star} name="starEmpty" size={20} color={COLORS.grey5} />
            ),
          )}
        </View>
        <RegularText style={styles.summary}>{summary}</RegularText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rating: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  stars: { flexDirection: 'row', gap: 3 },
  summary: { flex: 1, fontSize: 12 },
});
