import { StyleSheet, View } from 'react-native';
import { DiscoverIcon } from '@/components/catalogue/DiscoverButton/DiscoverIcon';
import { ProductRelatedSections } from '@/components/catalogue/ProductRelatedSections/ProductRelatedSections';
import { TrackedBackButton } from '@/components/catalogue/TrackedBackButton/TrackedBackButton';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { usePreload } from '@/hooks/core/preload';
import { t } from '@/i18n/t';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { SemiBoldText } from '@/ui/Text/Text';

/** All that relates to one product: similar ones, looks with it, its brand and brands like that. */
export default function Discover() {
  usePreload(['SimilarProducts', 'HowOthersWearIt', 'RelatedPostPreview', 'Brand']);
  const { bottomInset } = useLayout();
  const title = (
    <View style={styles.title}>
      <SemiBoldText role="heading">{t('discover.discover')}</SemiBoldText>
      <DiscoverIcon width={12} />
    </View>
  );
  return (
    <ScreenHeader title={title} headerLeft={TrackedBackButton}>
      <ScrollView contentContainerStyle={{ paddingBottom: (bottomInset || 16) + TAB_BAR_HEIGHT }}>
        <ProductRelatedSections />
      </ScrollView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({ title: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
