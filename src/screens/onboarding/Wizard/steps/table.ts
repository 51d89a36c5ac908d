/*
 * Maps the name of each wizard step to the component that draws it, its title and two layout
 * flags. Whoever renders the wizard looks up the current step here, and the steps themselves know
 * nothing of the table. The record's type demands an entry for each `WizardStep`, so a new step
 * doesn't compile until it is added. Titles are translated once, as the module loads, so the
 * language has to be set before that.
 */
import type { ComponentType } from 'react';
import { t } from '@/i18n/t';
import type { WizardStep } from '@/state/account/wizardSteps';
import { ClothingTypeStep } from './ClothingTypeStep';
import { FullNameStep } from './FullNameStep';
import { HeightStep } from './HeightStep';
import { JeansSizeStep } from './JeansSizeStep';
import { PaymentStep } from './PaymentStep';
import { PhoneNumberStep } from './PhoneNumberStep';
import { TShirtSizeStep } from './TShirtSizeStep';
import { VerifyAddressStep } from './VerifyAddressStep';
import { VerifyPhoneStep } from './VerifyPhoneStep';
import { YourAddressStep } from './YourAddressStep';

/**
 * Both flags are optional, and leaving one out means the common layout.
 */
type Step = {
  Component: ComponentType;
  title: string;
  /** The step draws its own. */
  noFooter?: boolean;
  /**
   * Set for `yourAddress` alone.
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
