import type { FilterItem } from '@/api/records/discover';
import { OptionListSheet } from '@/components/search/filters/OptionListSheet';
import { t } from '@/i18n/t';
import { CategoryOptionRow } from './CategoryOptionRow';

const renderRow = ({ item }: { item: FilterItem }) => <CategoryOptionRow item={item} />;

export default function FiltersCategories() {
  return (
    <OptionListSheet
      type="category"
      title={t('filters.categories')}
      renderItem={renderRow}
      alsoResets={['subCategory', 'subCategory2', 'skincareConcerns']}
    />
  );
}
