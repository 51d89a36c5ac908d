import type { FilterItem } from '@/api/records/discover';
import { OptionCheckRow } from '@/components/search/filters/FiltersItem';
import { OptionListSheet } from '@/components/search/filters/OptionListSheet';
import { t } from '@/i18n/t';

const type = 'skincareConcerns';
const renderRow = ({ item }: { item: FilterItem }) => <OptionCheckRow type={type} item={item} />;

export default function FiltersSkinConcerns() {
  return <OptionListSheet type={type} title={t('filters.categories')} renderItem={renderRow} />;
}
