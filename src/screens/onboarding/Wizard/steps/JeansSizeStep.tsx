/*
 * Lets the customer pick jeans sizes in a chosen sizing unit. The unit and the sizes are two
 * fields of the wizard's form, and a change of unit rewrites the sizes already picked.
 */
import { StyleSheet } from 'react-native';
import { toSizes } from '@/components/onboarding/sizes/sizesForm';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useJeansSizeOptions } from '@/hooks/onboarding/sizeMap';
import { t } from '@/i18n/t';
import { JEAN_UNITS } from '@/state/account/profileTexts';
import { FormRadio } from '@/ui/Form/FormRadio';
import { useField } from '@/ui/Form/useForm';
import { useWizardForm } from '../formContext';
import { WizardStepContainer } from '../WizardLayout';
import { SizeChoiceField } from './SizeChoiceField';

export function JeansSizeStep() {
  const form = useWizardForm();
  const [options, convert, hasSizeMap] = useJeansSizeOptions();
  const unit = useField(form.field('sizing')).value;
  // Converts the selection from the previous unit to the new one, reading the sizes at the moment
  // of the change. This needs the size map; until there is one, the selection is left alone. The
  // spread gives the field a new array.
  useOnChange(unit, previous => {
    const sizes = form.field('jeansStyle');
    if (hasSizeMap) {
      sizes.set([...convert(unit, previous, toSizes(sizes.get().value))]);
    }
  });
  return (
    <WizardStepContainer>
      <SizeChoiceField
        name="jeansStyle"
        title={t('wizard.jeansSizeTitle')}
        options={(unit && options[unit]) ?? []}
        numColumns={3}
      >
        <FormRadio field={form.field('sizing')} options={JEAN_UNITS} style={styles.units} />
      </SizeChoiceField>
    </WizardStepContainer>
  );
}

const styles = StyleSheet.create({ units: { marginBottom: 16 } });
