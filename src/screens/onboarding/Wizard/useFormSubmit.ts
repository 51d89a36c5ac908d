import type { Residence } from '@/api/records/account';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useSend } from '@/hooks/core/send';
import { useAction, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { ProfileUpdate } from '@/state/account/profileUpdate';
import { updateSizes } from '@/state/account/updateSizes';
import { JEANS_SIZE_STEP } from '@/state/account/wizardSteps';
import type { AppState } from '@/state/kit';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { splitFullName } from '@/utils/fullName';
import { useGoToNextStep } from './moves';
import { useTrackNextStep } from './tracking';

const customer = auth.selectors;
const gathered = wizard.selectors;

/** The server replaces the whole list, so the customer's other addresses go along. */
function selectAllResidences(state: AppState): Residence[] | undefined {
  const [verified] = gathered.selectResidences(state) ?? [];
  if (!verified) {
    return undefined;
  }
  const shipping = customer.selectShippingAddress(state);
  // A wizard that opened after the name's step has no name for the recipient.
  const own = splitFullName(customer.selectOnlyFullName(state));
  return [
    {
      ...verified,
      name: verified.name || shipping.name || own.name,
      surname: verified.surname || shipping.surname || own.surname,
    },
    ...customer
      .selectAddresses(state)
      .filter(address => address !== shipping)
      .map(address => ({ ...address, shipping: false, billing: false })),
  ];
}

/** All that the steps have gathered so far, as the server takes it. */
function selectProfileUpdate(state: AppState): ProfileUpdate {
  const name = gathered.selectFullName(state);
  const gender = gathered.selectClothingType(state);
  const residences = selectAllResidences(state);
  return {
    ...(name && { name }),
    ...(gender && { gender }),
    clothingSizes: gathered.selectClothingSizes(state),
    measurements: gathered.selectMeasurements(state),
    ...(residences && { residences }),
  };
}

/** Keyboards put a blank behind each word that they complete. */
const trimTexts = (values: StepValues): StepValues =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      typeof value === 'string' ? value.trim() : value,
    ]),
  );

/** Stores a step's values and sends the profile; the next step follows once the server has it. */
export function useFormSubmit() {
  const getState = useGetState();
  const updateMe = useUpdateMe();
  const sendSizes = useSend(updateSizes.creators.fetch);
  const setStepValues = useAction(wizard.creators.setStepValues);
  const goToNextStep = useGoToNextStep();
  const trackNextStep = useTrackNextStep();

  return async (typed: StepValues) => {
    const values = trimTexts(typed);
    setStepValues(values);
    trackNextStep(values);

    const state = getState();
    const sizes = {
      clothingSizes: gathered.selectClothingSizes(state),
      sizing: gathered.selectJeansSizeUnit(state),
    };
    const { kind } = await (gathered.selectStep(state) === JEANS_SIZE_STEP
      ? sendSizes({ data: sizes })
      : updateMe(selectProfileUpdate(state)));
    if (kind === 'done') {
      goToNextStep();
    }
  };
}
