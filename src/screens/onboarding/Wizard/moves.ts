import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { navigate } from '@/routes/service';
import { canSetStepValues } from '@/state/account/wizardSteps';
import { closetCart } from '@/state/closet/closetCart';
import { wizard } from '@/state/onboarding/wizard';
import { useWizardForm } from './formContext';
import { trackSaved } from './tracking';

const { selectStep, selectNextStep, selectPrevStep } = wizard.selectors;

export function useGoToPrevStep() {
  const previous = useAppSelector(selectPrevStep);
  const setStep = useAction(wizard.creators.setStep);
  return () => {
    if (previous) {
      setStep(previous);
    }
  };
}

/** Moves on, or ends the wizard. An answer that comes after its step was left moves nothing. */
export function useGoToNextStep() {
  const getState = useGetState();
  const step = useAppSelector(selectStep);
  const setStep = useAction(wizard.creators.setStep);
  const finish = useFinish();
  return () => {
    if (selectStep(getState()) !== step) {
      return;
    }
    const next = selectNextStep(getState());
    if (next) {
      setStep(next);
    } else {
      finish();
    }
  };
}

/** On to the order that the profile was needed for, or to the empty cart. */
function useFinish() {
  const getState = useGetState();
  const close = useCloseScreen();
  const { show } = useNotification();
  return useDebounceCallback(() => {
    trackSaved();
    const hasItems = closetCart.selectors.selectItems(getState()).length > 0;
    close();
    // Under the order's summary too: once that closes, the cart shows the way to the placed order.
    navigate('VirtualCloset');
    navigate(hasItems ? 'ConfirmOrderSummary' : 'MyClosetToTry');
    show({ title: t('wizard.happyShopping') });
  });
}

/** For a step that is left without Next: keeps what was typed, unless some of it is wrong. */
export function useSetStepValues() {
  const form = useWizardForm();
  const setStepValues = useAction(wizard.creators.setStepValues);
  return () => {
    const { values, errors, status } = form.getState();
    if (canSetStepValues(errors, status)) {
      setStepValues(values);
    }
  };
}
