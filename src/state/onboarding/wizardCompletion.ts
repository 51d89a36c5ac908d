import { createSelector } from 'reselect';
import { auth } from '../account/auth';
import { WIZARD_STEPS, WIZARD_STEPS_WITHOUT_PHONE, type WizardStep } from '../account/wizardSteps';
import type { AppState } from '../kit';
import { app } from '../shell/app';

const selectWizardSteps = (state: AppState): readonly WizardStep[] =>
  app.selectors.selectPhoneVerificationRequired(state) ? WIZARD_STEPS : WIZARD_STEPS_WITHOUT_PHONE;

const selectUnseenSteps = createSelector(
  [
    selectWizardSteps,
    auth.selectors.selectHasName,
    auth.selectors.selectHasAddress,
    auth.selectors.selectHasClothingPreference,
    auth.selectors.selectPhoneVerified,
  ],
  (steps, hasName, hasAddress, hasGender, isPhoneVerified): readonly WizardStep[] => {
    const isLacking: Partial<Record<WizardStep, boolean>> = {
      fullName: !hasName,
      yourAddress: !hasAddress,
      verifyAddress: !hasAddress,
      clothingType: !hasGender,
      phoneNumber: !isPhoneVerified,
      verifyPhone: !isPhoneVerified,
    };
    return steps.filter(step => isLacking[step]);
  },
);

/**
 * What the profile still lacks. A step is done once the server's record has its data, whatever was
 * typed: so the guard and analytics can ask this at the start, without loading the `wizard` slice.
 */
export const wizardCompletion = {
  selectWizardSteps,
  selectUnseenSteps,
  selectFirstUnseenStep: (state: AppState) => selectUnseenSteps(state)[0],
  selectWizardCompleted: (state: AppState) => selectUnseenSteps(state).length === 0,
  selectIsCompleted: (state: AppState, steps: readonly WizardStep[]) =>
    !selectUnseenSteps(state).some(step => steps.includes(step)),
  /** Per cent. */
  selectWizardProgress: (state: AppState) =>
    100 * (1 - selectUnseenSteps(state).length / selectWizardSteps(state).length),
};
