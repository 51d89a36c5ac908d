import { StyleSheet, View } from 'react-native';
import type { FilterItem } from '@/api/records/discover';
import { ChosenMark, FiltersOption } from '@/components/search/filters/FiltersItem';
import { OptionListSheet } from '@/components/search/filters/OptionListSheet';
import { useFilterItem } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';

type Props = { item: FilterItem };

function BrandOptionRow({ item }: Props) {
  const option = useFilterItem('brand', item);
  return (
    <FiltersOption
      option={option}
      testID={ACCESSIBILITY.FilterBrand}
      left={
        <View style={styles.disc}>
          <ThumbImage url={item.logoUrl} transparent resizeMode="contain" style={styles.logo} />
        </View>
      }
      right={option.isSelected && <ChosenMark />}
    />
  );
}

const renderRow = ({ item }: Props) => <BrandOptionRow item={item} />;

export default function FiltersBrands() {
  return <OptionListSheet type="brand" title={t('filters.brands')} renderItem={renderRow} />;
}

const styles = StyleSheet.create({
  disc: {
    width: 32,
    height: 32,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: COLORS.grey27,
    backgroundColor: COLORS.grey22,
  },
  logo: { width: '100%', height: '100%' },
});
