import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { COLORS } from '@/theme/colors';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { RegularText } from '@/ui/Text/Text';
import { BrandAboutFacts } from './BrandAboutFacts';
import { BrandCreators } from './BrandCreators';
import { BrandInfoDescription } from './BrandInfoDescription';
import { BrandRatingRow } from './BrandRatingRow';
import { BrandTagChip } from './BrandTagChip';
import { SHEET_COLOR, SIDE } from './layout';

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
});
