import { StyleSheet } from 'react-native';
import { HeightField } from '@/components/onboarding/measurements/HeightField';
import { t } from '@/i18n/t';
import { IN_UNIT } from '@/state/account/measurements';
import { ACCESSIBILITY } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import type { Form as FormHandle } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormSaveButton } from '@/ui/Form/FormSaveButton';
import { useFormState } from '@/ui/Form/useForm';
import { KeyboardScrollView } from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { BodyLengthFields, UnitSystemSwitch, WeightField } from './fields';
import { getWeightRangeError } from './rules';
import type { MeasurementValues } from './values';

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

const styles = StyleSheet.create({ page: { padding: 20 } });
