/*
 * Keeps a draft of the chosen size and its unit while the sheet is open, starting from the
 * navigation parameters. Nothing reaches the caller until the sheet submits; then `onChange` gets
 * both together, since a size means little without its unit.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  hasPreferenceChanges,
  SizeSelectSheet,
} from '@/components/onboarding/sizes/SizeSelectSheet';
import { useNavigationParam } from '@/hooks/core/navigation';
import { type JeansUnit, useJeansSizeOptions } from '@/hooks/onboarding/sizeMap';
import { JEAN_UNITS } from '@/state/account/profileTexts';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';

/** Picks a jeans size, in the European or the US system. */
export default function JeansSizeSelect() {
  const value = useNavigationParam('JeansSizeSelect', 'value') ?? [];
  const selectedUnit = useNavigationParam('JeansSizeSelect', 'selectedUnit');
  const label = useNavigationParam('JeansSizeSelect', 'label');
  const onChange = useNavigationParam('JeansSizeSelect', 'onChange');
  const [options, convert, hasSizeMap] = useJeansSizeOptions();
  const [selection, setSelection] = useState(value);
  // While no unit is set, the sheet has no sizes to offer. A change of unit alone is enough to
  // enable submitting.
  const [unit, setUnit] = useState(selectedUnit);

  const changeUnit = (next: JeansUnit) => {
    // Without a size map there is nothing to convert by, so the selection stays as it is and only
    // the unit changes.
    if (hasSizeMap) {
      // `unit` is still the old one here, which the conversion needs as the system to convert
      // from.
      setSelection(convert(next, unit, selection));
    }
    setUnit(next);
  };
  return (
    <SizeSelectSheet
      label={label}
      options={(unit && options[unit]) ?? []}
      state={selection}
      onItemPress={size => setSelection([size])}
      isSubmitEnabled={hasPreferenceChanges(selection, value) || unit !== selectedUnit}
      handleSubmit={() => onChange?.(selection, unit)}
    >
      <SegmentedControl
        options={JEAN_UNITS}
        value={unit}
        onChange={changeUnit}
        accessibilityLabel={label}
        style={styles.units}
      />
    </SizeSelectSheet>
  );
}

const styles = StyleSheet.create({
  units: { marginTop: 16, marginBottom: 32, marginHorizontal: 4 },
});
