/*
 * Provides the two header buttons of the wizard, back and exit. Both report the action, offer the
 * typed values to the store and only then leave the step. They read the step's form from context,
 * so they must be rendered inside WizardFormContext.
 */
import { useIsFocused } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useBackHandler } from '@/hooks/core/useBackHandler';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { wizard } from '@/state/onboarding/wizard';
import { ACCESSIBILITY } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { HeaderTextButton } from '@/ui/HeaderTextButton/HeaderTextButton';
import { useGoToPrevStep, useSetStepValues } from './moves';
import { useTrackAborted, useTrackBack } from './tracking';

const { selectIsFirstStep, selectHideBackButtonOnLastStep, selectIsPaymentStep } = wizard.selectors;

export function WizardBackButton() {
  const isHidden = useAppSelector(
    state => selectIsFirstStep(state) || selectHideBackButtonOnLastStep(state),
  );
  const trackBack = useTrackBack();
  const setStepValues = useSetStepValues();
  const goToPrevStep = useGoToPrevStep();
  // Values are stored before the move because a new step gets a new form. Without a previous step
  // the last call does nothing.
  const goBack = () => {
    trackBack();
    setStepValues();
    goToPrevStep();
  };
  // The phone's back button never closes the wizard, also where there is no arrow to answer it.
  useBackHandler(goBack, useIsFocused() && isHidden);
  return isHidden ? null : <BackButton onPress={goBack} />;
}

/**
 * On the payment step leaving reads as skipping, though the button does the same there.
 */
const useExitButtonTitle = () =>
  t(useAppSelector(selectIsPaymentStep) ? 'wizard.skip' : 'wizard.exit');

export function WizardExitButton() {
  const trackAborted = useTrackAborted();
  const setStepValues = useSetStepValues();
  const close = useCloseScreen();
  const exit = () => {
    trackAborted();
    setStepValues();
    close();
  };
  return (
    <HeaderTextButton onPress={exit} testID={ACCESSIBILITY.WizardExitButton}>
      {useExitButtonTitle()}
    </HeaderTextButton>
  );
}
