/*
 * Draws the fields of the sizes sheet: height, top size, jeans size and the visibility switch. All
 * of them read and write the one form passed in by the screen, which also does the saving. Edits
 * therefore stay in the form until it is submitted.
 */
import { StyleSheet } from 'react-native';
import { HeightField } from '@/components/onboarding/measurements/HeightField';
import { PublicSwitchRow } from '@/components/onboarding/PublicSwitchRow';
import { JeansSizeField, SizeSelectField } from '@/components/onboarding/sizes/sizeFields';
import { useAuthenticatedAction } from '@/hooks/account/authenticated';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { IS_MEASUREMENTS_PUBLIC, JEAN_SIZE, TOP_SIZE } from '@/state/account/profileFields';
import { TOP_SIZE_OPTIONS } from '@/state/account/profileTexts';
import { ACCESSIBILITY } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import type { Form, FormField } from '@/ui/Form/createForm';
import { useField } from '@/ui/Form/useForm';
import { SemiBoldText } from '@/ui/Text/Text';
import type { Values } from './values';

/**
 * Height is entered in feet and inches without a unit switch, in line with the starting values,
 * which are given in that unit. The jeans field gets two form fields, since a size means nothing
 * without its unit: 28 in US sizes is 36 in EU sizes, and changing the unit has to change both.
 */
export function EditSizesForm({ form }: { form: Form<Values> }) {
  return (
    <>
      <SemiBoldText role="heading" style={styles.title}>
        {t('editSizes.title')}
      </SemiBoldText>
      <HeightField
        form={form}
        isHeightInInches
        displayUnitsSwitch={false}
        enableAccessory={false}
        heightFtLabel={t('editSizes.heightFt')}
        heightInLabel={t('editSizes.heightIn')}
        testIdFt={ACCESSIBILITY.EditSizesModalHeightFt}
        testIdIn={ACCESSIBILITY.EditSizesModalHeightIn}
        testIdCm={ACCESSIBILITY.EditSizesModalHeightCm}
      />
      <DarkField label={t('editSizes.topSize')}>
        <SizeSelectField
          field={form.field(TOP_SIZE)}
          options={TOP_SIZE_OPTIONS}
          label={t('editSizes.topSize')}
          testID={ACCESSIBILITY.EditSizesModalTopSize}
        />
      </DarkField>
      <DarkField label={t('editSizes.jeanSize')}>
        <JeansSizeField
          field={form.field(JEAN_SIZE)}
          unitField={form.field('sizing')}
          label={t('clothingSizes.jeanSize')}
          testID={ACCESSIBILITY.EditSizesModalJeansSize}
        />
      </DarkField>
      <SwitchField
        field={form.field(IS_MEASUREMENTS_PUBLIC)}
        testID={ACCESSIBILITY.EditSizesModalPublicSwitch}
      />
    </>
  );
}

/**
 * The action for the switch row's onPress. Turning the switch is handled by onValueChange, so the
 * press has nothing more to do.
 */
const doNothing = () => {};

/** A guest can't turn it: a tap leads to the sign-in. */
function SwitchField({ field, testID }: { field: FormField<boolean>; testID: string }) {
  // field.set is handed over detached from its object, so it must work without this. The hooks
  // inside the props run on each render in the same order; don't move them behind a condition.
  return (
    <PublicSwitchRow
      value={useField(field).value}
      onValueChange={field.set}
      disabled={!useAppSelector(auth.selectors.selectIsAuthenticated)}
      onPress={useAuthenticatedAction(doNothing, TRACKING_CONTEXT.DISCOVER_FILTERS_SWITCH)}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 24, textAlign: 'center' } });
