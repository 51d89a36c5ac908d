import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FeedbackTopic } from '@/api/records/catalogue';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { BrandAboutFacts } from './BrandAboutFacts';
import { BrandCreators } from './BrandCreators';
import { BrandInfoDescription } from './BrandInfoDescription';
import { SHEET_COLOR, SIDE } from './layout';

type Tag = { label: string; icon?: string; active?: boolean };

function BrandTagChip({ label, icon, active = true }: Tag) {
  return (
    <View accessible aria-disabled={!active} style={[styles.tag, !active && styles.inactive]}>
      {!!icon && (
        <ThumbImage url={icon} withoutExtension resizeMode="contain" style={styles.tagIcon} />
      )}
      <SemiBoldText fontSize={11} color={active ? COLORS.white : COLORS.veryDarkWhite}>
        {label}
      </SemiBoldText>
    </View>
  );
}

const STARS = [1, 2, 3, 4, 5];

type Rating = { type: FeedbackTopic; summary?: string; reviewsNo?: number; rate?: number };

function BrandRatingRow({ type, summary, reviewsNo = 0, rate = 0 }: Rating) {
  return (
    <View accessible style={styles.rating}>
      <RegularText fontSize={12} color={COLORS.grey5}>
        {t(`brandInfo.${type}Title`)} {t('brandInfo.reviewsCount', { count: reviewsNo })}
      </RegularText>
      <View style={styles.ratingRow}>
        <View role="img" accessibilityLabel={t('brandInfo.stars', { rate })} style={styles.stars}>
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

const { selectors } = brand;

const Section = ({ title, children }: { title: string; children?: ReactNode }) => (
  <>
    <RegularText role="heading" fontSize={16} color={COLORS.grey5} style={styles.title}>
      {title}
    </RegularText>
    {children}
  </>
);

/** The sheet above the posts. A section of which nothing is known is left out. */
export function BrandInfoDetails({ brandId }: { brandId: string }) {
  const record = useSelectorFor(selectors.selectItem, brandId) ?? {};
  const { name: brandName = '', logoUrl, description, tags = [], creators = [] } = record;
  const isLoading = useSelectorFor(selectors.selectNegativeItemLoading, brandId);
  const hasFacts = useSelectorFor(selectors.selectIsAboutSectionVisible, brandId);
  const ratings = useSelectorFor(selectors.selectFeedbackData, brandId).filter(
    ({ type }) => record.feedbackAggregation?.[type],
  );
  return (
    <View style={styles.sheet}>
      <ThumbImage url={logoUrl} transparent resizeMode="contain" style={styles.logo} />
      {!!description && (
        <Section title={t('brandInfo.aboutBrand')}>
          <BrandInfoDescription text={description} />
        </Section>
      )}
      {tags.length > 0 && (
        <Section title={t('brandInfo.tags', { brandName })}>
          <View style={styles.tags}>
            {tags.map(tag => (
              <BrandTagChip key={tag.label} {...tag} />
            ))}
          </View>
        </Section>
      )}
      {(hasFacts || isLoading) && (
        <Section title={t('brandInfo.aboutTitle', { brandName })}>
          <BrandAboutFacts facts={record} isLoading={isLoading} />
        </Section>
      )}
      {ratings.length > 0 && (
        <Section title={t('brandInfo.howUsersRate', { brandName })}>
          <View style={styles.ratings}>
            {ratings.map(rating => (
              <BrandRatingRow key={rating.type} {...rating} />
            ))}
          </View>
        </Section>
      )}
      {creators.length > 0 && (
        <Section title={t('brandInfo.creatorsTitle', { brandName })}>
          <BrandCreators creators={creators} />
        </Section>
      )}
      <Section title={t('brandInfo.mostPopularPosts')} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingHorizontal: SIDE,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: SHEET_COLOR,
  },
  logo: { height: 80, marginTop: 40, marginBottom: 2, marginHorizontal: 90 - SIDE },
  title: { lineHeight: 24, marginTop: 30, marginBottom: 16 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 12 },
  ratings: { gap: 20 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 32,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: COLORS.grey21,
  },
  inactive: { opacity: 0.5 },
  tagIcon: { width: 16, height: 16 },
  rating: { gap: 8 },
  ratingRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  stars: { flexDirection: 'row', gap: 3 },
  summary: { flex: 1, fontSize: 12 },
});
