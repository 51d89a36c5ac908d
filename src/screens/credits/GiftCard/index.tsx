import { useEffect } from 'react';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAppSelector } from '@/hooks/core/store';
import { useGiftCardTracking } from '@/hooks/credits/useGiftCardTracking';
import { t } from '@/i18n/t';
import { redeemGiftCard } from '@/state/credits/redeemGiftCard';
import { useForm } from '@/ui/Form/useForm';
import { GiftCardForm } from './GiftCardForm';

const CODE = /^([a-z\d]{6}|[a-z\d]{16})$/i;

/** Turns a gift code into credits. */
export default function GiftCard() {
  const { navigate, setParams } = useNavigation();
  const redeem = useSend(redeemGiftCard.creators.fetch);
  const isLoading = useAppSelector(redeemGiftCard.selectors.selectLoading) ?? false;
  const { trackSubmit } = useGiftCardTracking();

  const form = useForm({
    initialValues: { code: '' },
    // Checked here and not by a rule, which would complain while the code is typed.
    onSubmit: async ({ code }, { setError, reset }) => {
      if (!CODE.test(code)) {
        setError('code', t('redeemGiftCard.codeValidation'));
        return;
      }
      const { kind } = await redeem({
        data: { code },
        showErrorNotification: true,
        onSuccess: () => trackSubmit({ giftRedeemed: true }),
        onError: () => trackSubmit({ giftRedeemed: false }),
      });
      if (kind === 'done') {
        navigate('GiftCardSuccess');
        reset();
      }
    },
  });

  const initialValue = useNavigationParam('GiftCard', 'initialValue');
  useEffect(() => {
    if (initialValue) {
      setParams({ initialValue: null });
      form.setValues({ code: initialValue });
    }
  }, [initialValue, form]);

  return <GiftCardForm form={form} isLoading={isLoading} />;
}
