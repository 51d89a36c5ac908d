import { useEffect } from 'react';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { redeemGiftCard } from '@/state/account/redeemGiftCard';
import { useForm } from '@/ui/Form/useForm';
import { GiftCardForm } from './GiftCardForm';

const CODE = /^([a-z\d]{6}|[a-z\d]{16})$/i;

/** Turns a gift code into credits. */
export default function GiftCard() {
  const { navigate, setParams } = useNavigation();
  const redeem = useAction(redeemGiftCard.creators.fetch);
  const isLoading = useAppSelector(redeemGiftCard.selectors.selectLoading) ?? false;
  const trackTapped = useTappedEvent();

  const form = useForm({
    initialValues: { code: '' },
    // Checked here and not by a rule, which would complain while the code is typed.
    onSubmit: ({ code }, { setError, reset }) => {
      if (!CODE.test(code)) {
        setError('code', t('redeemGiftCard.codeValidation'));
        return;
      }
      const trackSubmit = (isRedeemed: boolean) =>
        trackTapped(ACTION_NAMES.REDEEM_GIFT_CODE_TAPPED, {
          codeName: code,
          giftRedeemed: BOOL_MAPPING[`${isRedeemed}`],
        });
      redeem({
        data: { code },
        showErrorNotification: true,
        onSuccess: () => {
          trackSubmit(true);
          navigate('GiftCardSuccess');
          reset();
        },
        onError: () => trackSubmit(false),
      });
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
