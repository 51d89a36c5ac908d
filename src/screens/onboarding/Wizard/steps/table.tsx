/*
 * Maps each wizard step to its component, title and layout flags, and draws the payment step
 * itself. The other components come from the modules that group them by subject. Because the
 * record is keyed by `WizardStep`, a missing or misspelt step is a type error. The titles are
 * looked up while the module loads, and are plain text from then on.
 */
import type { ComponentType } from 'react';
import { PaymentMethodPicker } from '@/components/payments/PaymentMethodPicker/PaymentMethodPicker';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { WizardStep } from '@/state/account/wizardSteps';
import { payment } from '@/state/payments/payment';
import { useGoToNextStep } from '../moves';
import { WizardStepFooter } from '../WizardStepFooter';
import { VerifyAddressStep, YourAddressStep } from './addressSteps';
import { ClothingTypeStep, FullNameStep } from './personSteps';
import { PhoneNumberStep, VerifyPhoneStep } from './phoneSteps';
import { HeightStep, JeansSizeStep, TShirtSizeStep } from './sizeSteps';

/** The last step. It can be skipped: the checkout asks for a card again. */
function PaymentStep() {
  // One callback serves both ways out: a success in the picker moves on at once, and Next does so
  // for a method that is there already. Neither submits the wizard's form.
  const finish = useGoToNextStep();
  // Next is disabled until the store has a payment method. That condition is why the step draws
  // its own footer and is marked `noFooter` below.
  const hasMethod = !!useAppSelector(payment.selectors.selectPaymentMethod);
  return (
    <>
      <PaymentMethodPicker goBackOnSave onSuccess={finish} />
      <WizardStepFooter handleSubmit={finish} nextButtonDisabled={!hasMethod} />
    </>
  );
}

/**
 * A step needs `noFooter` when it renders its own footer or container, otherwise Next would appear
 * twice.
 */
type Step = {
  Component: ComponentType;
  title: string;
  /** The step draws its own Next button. */
  noFooter?: boolean;
  /**
   * Set for `yourAddress` alone; the other steps leave it undefined.
   */
  scrollDisabled?: boolean;
};

/** How each step is drawn. Which of them are walked is said in `wizardSteps`. */
export const STEPS: Readonly<Record<WizardStep, Step>> = {
  fullName: { Component: FullNameStep, title: t('wizard.fullNameStepTitle') },
  yourAddress: { Component: YourAddressStep, title: t('wizard.yourAddress'), scrollDisabled: true },
  verifyAddress: { Component: VerifyAddressStep, title: t('wizard.verifyAddress') },
  clothingType: { Component: ClothingTypeStep, title: t('wizard.clothingTypeHeader') },
  jeansSize: { Component: JeansSizeStep, title: t('wizard.jeansSize'), noFooter: true },
  tShirtSize: { Component: TShirtSizeStep, title: t('wizard.shirtSize') },
  height: { Component: HeightStep, title: t('wizard.heightTitle'), noFooter: true },
  phoneNumber: { Component: PhoneNumberStep, title: t('wizard.phoneNumberTitle'), noFooter: true },
  verifyPhone: { Component: VerifyPhoneStep, title: t('wizard.verifyPhoneTitle'), noFooter: true },
  paymentInformation: { Component: PaymentStep, title: t('wizard.payment'), noFooter: true },
};
