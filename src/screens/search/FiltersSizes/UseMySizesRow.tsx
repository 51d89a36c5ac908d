import { StyleSheet } from 'react-native';
import { FilterCheckBox, FiltersItem } from '@/components/search/filters/FiltersItem';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useWizardGateAction } from '@/hooks/onboarding/useWizardGateAction';
import { useCollectionId, useSetMultipleFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { CLOTHING_SIZES_GATE_STEPS } from '@/state/account/wizardSteps';
import { EMPTY_SIZES } from '@/state/discover/filterKeys';
import { filters } from '@/state/discover/filters';
import { SemiBoldText } from '@/ui/Text/Text';

const { selectAreUserSizesSelected, selectUserSizesAsFilters } = filters.selectors;

/** Chooses the sizes of the customer's profile. It is on whenever exactly those are chosen. */
export function UseMySizesRow() {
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
    <FiltersItem checked={isOn} onPress={toggle} style={styles.row}>
      <SemiBoldText style={styles.text}>{t('filters.useMySizes')}</SemiBoldText>
      <FilterCheckBox isChecked={isOn} />
    </FiltersItem>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 32, paddingHorizontal: 14, borderRadius: 4 },
  text: { flex: 1, fontSize: 11 },
});
