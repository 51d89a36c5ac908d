import { StyleSheet } from 'react-native';
import { FilterSheet } from '@/components/search/filters/FilterSheet';
import { FilterCheckBox, FiltersItem } from '@/components/search/filters/FiltersItem';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useWizardGateAction } from '@/hooks/onboarding/useWizardGateAction';
import { useFilterNavigation } from '@/hooks/search/filterNavigation';
import { useSelectSearchFilter } from '@/hooks/search/filterOptions';
import {
  useCollectionId,
  useFilterJoinedText,
  useSetMultipleFilters,
} from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { CLOTHING_SIZES_GATE_STEPS } from '@/state/account/wizardSteps';
import {
  EMPTY_SIZES,
  SIZE_FIELDS,
  SIZE_FIELDS_LABELS,
  type SizeField,
} from '@/state/search/filterKeys';
import { filters } from '@/state/search/filters';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { DarkField } from '@/ui/Field/Field';
import { Icon } from '@/ui/Icon/Icon';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { SemiBoldText } from '@/ui/Text/Text';

const { selectAreUserSizesSelected, selectUserSizesAsFilters } = filters.selectors;

/** Chooses the sizes of the customer's profile. It is on whenever exactly those are chosen. */
function UseMySizesRow() {
  const listId = useCollectionId();
  const isOn = useSelectorFor(selectAreUserSizesSelected, listId);
  const ownSizes = useAppSelector(selectUserSizesAsFilters);
  const setFilters = useSetMultipleFilters();
  const toggle = useWizardGateAction(
    () => setFilters(isOn ? EMPTY_SIZES : ownSizes),
    CLOTHING_SIZES_GATE_STEPS,
    t('wizardGate.titleSizes'),
  );
  return (
    <FiltersItem checked={isOn} onPress={toggle} style={styles.ownSizesRow}>
      <SemiBoldText style={styles.ownSizesText}>{t('filters.useMySizes')}</SemiBoldText>
      <FilterCheckBox isChecked={isOn} />
    </FiltersItem>
  );
}

/** The chosen sizes of one kind, if the list has products of that kind. */
function SizeFieldRow({ field }: { field: SizeField }) {
  const label = SIZE_FIELDS_LABELS[field];
  const text = useFilterJoinedText(field);
  const open = useFilterNavigation('FiltersSizeChoose', { field });
  const color = useTheme(COLORS.grey4, COLORS.light);
  return (
    useSelectSearchFilter(field).length > 0 && (
      <DarkField label={label} style={styles.field}>
        <FiltersItem
          accessibilityLabel={text ? `${label}, ${text}` : label}
          onPress={open}
          style={styles.sizeRow}
        >
          <SemiBoldText numberOfLines={1} style={styles.sizeText}>
            {text}
          </SemiBoldText>
          <Icon name="chevronRight2" size={24} color={color} />
        </FiltersItem>
      </DarkField>
    )
  );
}

export default function FiltersSizes() {
  const setFilters = useSetMultipleFilters();
  return (
    <FilterSheet title={t('filters.sizes')} onReset={() => setFilters(EMPTY_SIZES)}>
      <ScrollView contentContainerStyle={styles.rows}>
        <UseMySizesRow />
        {SIZE_FIELDS.map(field => (
          <SizeFieldRow key={field} field={field} />
        ))}
      </ScrollView>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 12 },
  sizeRow: { paddingHorizontal: 12, borderRadius: 4 },
  sizeText: { flex: 1 },
  ownSizesRow: { marginBottom: 32, paddingHorizontal: 14, borderRadius: 4 },
  ownSizesText: { flex: 1, fontSize: 11 },
  rows: { padding: 16 },
});
