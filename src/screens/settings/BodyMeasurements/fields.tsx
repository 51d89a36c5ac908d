import { StyleSheet, View } from 'react-native';
import { FieldErrorText } from '@/components/onboarding/measurements/FieldErrorText';
import { t } from '@/i18n/t';
import { inputWithoutDecimalParts, KG_UNIT } from '@/state/account/measurements';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import type { Form } from '@/ui/Form/createForm';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useFormState } from '@/ui/Form/useForm';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { isEquals } from '@/utils/equality';
import { type LengthName, type MeasurementValues, toUnitSystem, UNIT_SYSTEMS } from './values';

type Props = { form: Form<MeasurementValues> };

const options = [
  { value: 'imperial', label: t('units.imperial') },
  { value: 'metric', label: t('units.metric') },
] as const;

/** Neither segment is chosen while the stored units are of both systems. */
export function UnitSystemSwitch({ form }: Props) {
  const system = useFormState(form, ({ values: { heightUnit, weightUnit, unit } }) =>
    options.find(({ value }) => isEquals(UNIT_SYSTEMS[value], { heightUnit, weightUnit, unit })),
  );
  return (
    <SegmentedControl
      monochromatic
      accessibilityLabel={t('myAccount.unitSystem')}
      options={options}
      value={system?.value}
      onChange={chosen => form.setValues(toUnitSystem(form.getState().values, chosen))}
      style={styles.units}
    />
  );
}

export function WeightField({ form, rangeError }: Props & { rangeError: string | undefined }) {
  const isInKg = useFormState(form, ({ values }) => values.weightUnit === KG_UNIT);
  const field = form.field('weight');
  return (
    <View>
      <DarkField label={t('measurements.weight', { unit: t(isInKg ? 'units.kg' : 'units.lb') })}>
        <FormTextField
          field={field}
          keyboardType="number-pad"
          returnKeyType="done"
          maxLength={isInKg ? 3 : 4}
          // For the eye only: a converted weight keeps its decimals.
          normalize={inputWithoutDecimalParts}
          onChangeText={text => field.set(text.replace(/\D/g, ''))}
          hasResetButton
          enableAccessory
          testID={TEST_IDS.weightInput}
        />
      </DarkField>
      {rangeError && <FieldErrorText isInline>{rangeError}</FieldErrorText>}
    </View>
  );
}

type Length = [name: LengthName, label: string, testID: string];

const CHEST: Length = ['chestSize', t('measurements.chest'), ACCESSIBILITY.EditMeasurementsChest];
const BUST: Length = ['bustSize', t('measurements.bust'), ACCESSIBILITY.EditMeasurementsBust];
const BELOW: readonly Length[] = [
  ['waistSize', t('measurements.waist'), ACCESSIBILITY.EditMeasurementsWaist],
  ['hipSize', t('measurements.hips'), ACCESSIBILITY.EditMeasurementsHips],
  ['inseamSize', t('measurements.inseam'), ACCESSIBILITY.EditMeasurementsInseam],
];

export function BodyLengthFields({
  form,
  isMenClothingType,
}: Props & { isMenClothingType: boolean }) {
  return [isMenClothingType ? CHEST : BUST, ...BELOW].map(([name, label, testID]) => (
    <DarkField key={name} label={label}>
      <FormTextField
        field={form.field(name)}
        keyboardType="decimal-pad"
        hasResetButton
        testID={testID}
      />
    </DarkField>
  ));
}

const styles = StyleSheet.create({ units: { marginBottom: 24 } });
