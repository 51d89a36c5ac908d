import { StyleSheet, View } from 'react-native';
import { FieldErrorText } from '@/components/onboarding/measurements/FieldErrorText';
import { HeightField } from '@/components/onboarding/measurements/HeightField';
import { t } from '@/i18n/t';
import { IN_UNIT, inputWithoutDecimalParts, KG_UNIT } from '@/state/account/measurements';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { DarkField } from '@/ui/Field/Field';
import type { Form as FormHandle } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormSaveButton } from '@/ui/Form/FormSaveButton';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useFormState } from '@/ui/Form/useForm';
import { KeyboardScrollView } from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { isEquals } from '@/utils/equality';
import {
  getWeightRangeError,
  type LengthName,
  type MeasurementValues,
  toUnitSystem,
  UNIT_SYSTEMS,
} from './values';

type FormProps = { form: FormHandle<MeasurementValues> };

const SYSTEMS = [
  { value: 'imperial', label: t('units.imperial') },
  { value: 'metric', label: t('units.metric') },
] as const;

/** Neither segment is chosen while the stored units are of both systems. */
function UnitSystemSwitch({ form }: FormProps) {
  const system = useFormState(form, ({ values: { heightUnit, weightUnit, unit } }) =>
    SYSTEMS.find(({ value }) => isEquals(UNIT_SYSTEMS[value], { heightUnit, weightUnit, unit })),
  );
  return (
    <SegmentedControl
      monochromatic
      accessibilityLabel={t('myAccount.unitSystem')}
      options={SYSTEMS}
      value={system?.value}
      onChange={chosen => form.setValues(toUnitSystem(form.getState().values, chosen))}
      style={styles.units}
    />
  );
}

function WeightField({ form, rangeError }: FormProps & { rangeError: string | undefined }) {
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
          // Rounds only what is shown: a converted weight keeps its decimals in the form.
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

function BodyLengthFields({ form, isMenClothingType }: FormProps & { isMenClothingType: boolean }) {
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

type Props = {
  form: FormHandle<MeasurementValues>;
  isMenClothingType: boolean;
};

export function BodyMeasurementsLayout({ form, isMenClothingType }: Props) {
  const isHeightInInches = useFormState(form, ({ values }) => values.heightUnit === IN_UNIT);
  // The status flag `isInvalid` belongs to the height's field, so the weight's range is added here.
  const weightError = useFormState(form, ({ values }) => getWeightRangeError(values));
  return (
    <ScreenHeader
      title={t('myAccount.bodyMeasurements')}
      headerLeft={BackButton}
      headerRight={
        <FormSaveButton
          form={form}
          isDisabled={!!weightError}
          testID={ACCESSIBILITY.EditMeasurementsSaveButton}
        />
      }
    >
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <UnitSystemSwitch form={form} />
        <HeightField form={form} isHeightInInches={isHeightInInches} displayUnitsSwitch={false} />
        <WeightField form={form} rangeError={weightError} />
        <Form>
          <BodyLengthFields form={form} isMenClothingType={isMenClothingType} />
        </Form>
      </KeyboardScrollView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  units: { marginBottom: 24 },
});
