import { useUpdateMe } from '@/hooks/account/updateMe';
import { useSend } from '@/hooks/core/send';
import { useAction, useGetState } from '@/hooks/core/store';
import { updateSizes } from '@/state/account/updateSizes';
import { JEANS_SIZE_STEP } from '@/state/account/wizardSteps';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { useGoToNextStep } from './moves';
import { selectProfileUpdate } from './profileUpdate';
import { useTrackNextStep } from './tracking';

const { selectStep, selectClothingSizes, selectJeansSizeUnit } = wizard.selectors;

/** Stores a step's values and sends the profile; the next step follows once the server has it. */
export function useFormSubmit() {
  const getState = useGetState();
  const updateMe = useUpdateMe();
  const sendSizes = useSend(updateSizes.creators.fetch);
  const setStepValues = useAction(wizard.creators.setStepValues);
  const goToNextStep = useGoToNextStep();
  const trackNextStep = useTrackNextStep();

  return async (values: StepValues) => {
    setStepValues(values);
    trackNextStep(values);

    const state = getState();
    const sizes = {
      clothingSizes: selectClothingSizes(state),
      sizing: selectJeansSizeUnit(state),
    };
    const { kind } = await (selectStep(state) === JEANS_SIZE_STEP
      ? sendSizes({ data: sizes })
      : updateMe(selectProfileUpdate(state)));
    if (kind === 'done') {
      goToNextStep();
    }
  };
}
