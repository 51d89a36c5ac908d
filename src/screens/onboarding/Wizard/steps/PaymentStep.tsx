import { PaymentMethodPicker } from '@/components/payments/PaymentMethodPicker/PaymentMethodPicker';
import { useAppSelector } from '@/hooks/core/store';
import { payment } from '@/state/payments/payment';
import { useGoToNextStep } from '../moves';
import { WizardStepFooter } from '../WizardStepFooter';

/** It can be passed without a card: the checkout asks for one again. */
export function PaymentStep() {
  const finish = useGoToNextStep();
  const hasMethod = !!useAppSelector(payment.selectors.selectPaymentMethod);
  return (
    <>
      <PaymentMethodPicker goBackOnSave onSuccess={finish} />
      <WizardStepFooter handleSubmit={finish} nextButtonDisabled={!hasMethod} />
    </>
  );
}
