/*
 * Draws the Next button under a step and decides when it can be pressed. WizardStepFooter works
 * out defaults from the wizard's form and lets the step's props override them one by one.
 * StepFooterView gets the settled values and only renders, so it needs no form or store.
 */
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { useFormState } from '@/ui/Form/useForm';
import { Loader } from '@/ui/Loader/Loader';
import { isEquals } from '@/utils/equality';
import { useWizardForm } from './formContext';
import { FORMS } from './forms';

type Props = {
  /** For steps with a form of their own. By default the button follows the wizard's form. */
  handleSubmit?: () => void;
  nextButtonDisabled?: boolean;
  nextButtonLoading?: boolean;
};

/**
 * The height unit is no answer in itself: switching it alone must not make a blank step look
 * filled in.
 */
const withoutUnit = ({ heightUnit: _unit, ...values }: StepValues = {}) => values;

export function WizardStepFooter({ handleSubmit, nextButtonDisabled, nextButtonLoading }: Props) {
  const form = useWizardForm();
  const step = useAppSelector(wizard.selectors.selectStep);
  // Compared with the table's blanks, not with the form's own initial values, which may be stored
  // answers. A step reopened with its answers therefore still counts as filled. Without a table
  // entry the blank is an empty object.
  const blank = withoutUnit(step ? FORMS[step]?.initialValues : undefined);
  const isDisabled = useFormState(
    form,
    ({ isValid, values, status }) =>
      !isValid || isEquals(withoutUnit(values), blank) || !!status.isInvalid,
  );
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  // With ?? an explicit false from the step also wins over the form's true.
  return (
    <StepFooterView
      handleSubmit={handleSubmit ?? form.submit}
      nextButtonDisabled={nextButtonDisabled ?? isDisabled}
      nextButtonLoading={nextButtonLoading ?? isSubmitting}
    />
  );
}

function StepFooterView({ handleSubmit, nextButtonDisabled, nextButtonLoading }: Required<Props>) {
  const { bottomInset } = useLayout();
  // Loading blocks presses too, so a running submit can't be started again from here.
  const isInert = nextButtonDisabled || nextButtonLoading;
  return (
    <View style={[styles.footer, { paddingBottom: bottomInset || 16 }]}>
      <Button
        size="large"
        type={isInert ? 'dimmedDarkDisabled' : 'primary'}
        fullyDisabled={isInert}
        onPress={() => handleSubmit()}
        accessibilityLabel={t('wizard.next')}
        testID={TEST_IDS.stepSubmitButton}
        style={[styles.button, nextButtonLoading && styles.loading]}
      >
        {nextButtonLoading ? <Loader color={COLORS.white} /> : t('wizard.next')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { paddingTop: 8, paddingHorizontal: 16 },
  button: { height: 56 },
  loading: { opacity: 0.7 },
});
