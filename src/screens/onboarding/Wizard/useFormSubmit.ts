import { useUpdateMe } from '@/hooks/account/updateMe';
import { useActions, useGetState } from '@/hooks/core/store';
import { updateSizes } from '@/state/account/updateSizes';
import { JEANS_SIZE_STEP } from '@/state/account/wizardSteps';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { useGoToNextStep } from './moves';
import { selectProfileUpdate } from './profileUpdate';
import { useTrackNextStep } from './tracking';

const { selectStep, selectClothingSizes, selectJeansSizeUnit } = wizard.selectors;

/**
 * Stores a step's values and sends the profile; the next step follows once the server has it. The
 * form does not wait for that: the request may be replaced by another and then never reports back.
 */
export function useFormSubmit() {
  const getState = useGetState();
  const updateMe = useUpdateMe();
  const onSuccess = useGoToNextStep();
  const trackNextStep = useTrackNextStep();
  const [setStepValues, sendSizes] = useActions([
    wizard.creators.setStepValues,
    updateSizes.creators.fetch,
  ]);

  return (values: StepValues) => {
    const step = selectStep(getState());
    // The wizard was left while the phone's code was being sent.
    if (!step) return;
    setStepValues(values);
    trackNextStep(values);

    const state = getState();
    if (step === JEANS_SIZE_STEP) {
      const data = {
        clothingSizes: selectClothingSizes(state),
        sizing: selectJeansSizeUnit(state),
      };
      sendSizes({ data, onSuccess });
    } else {
      updateMe(selectProfileUpdate(state), { onSuccess });
    }
  };
}
