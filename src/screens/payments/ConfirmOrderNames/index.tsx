import { useStore } from 'react-redux';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigationParam, useRouteParams } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { auth } from '@/state/account/auth';
import { updateMe } from '@/state/account/updateMe';
import type { AppState } from '@/state/kit';
import { BILLING_NAME_NEED_SPLIT } from '@/state/orders/errorCodes';
import { selectPayHandlerName } from '@/state/payments/payHandlerName';
import { useForm } from '@/ui/Form/useForm';
import { splitFullName } from '@/utils/fullName';
import { FIRST_NAME_VALIDATOR, LAST_NAME_VALIDATOR } from '@/utils/validators';
import { NamesForm } from './NamesForm';

/** Has an address's name split into a first and a last one, and then orders again. */
export default function ConfirmOrderNames() {
  const { getState } = useStore<AppState>();
  const close = useCloseScreen();
  const update = useUpdateMe();
  const params = useRouteParams();
  const code = useNavigationParam('ConfirmOrderNames', 'code');
  const residences = useAppSelector(auth.selectors.selectAddresses);
  const kind = code === BILLING_NAME_NEED_SPLIT ? 'billing' : 'shipping';
  const residence = residences.find(address => address[kind]);

  const orderAgain = () => {
    const pay = params?.[selectPayHandlerName(getState())];
    // Whoever has closed the sheet meanwhile no longer wants the order.
    if (close() && typeof pay === 'function') {
      pay();
    }
  };
  const form = useForm({
    initialValues: splitFullName([residence?.name, residence?.surname].filter(Boolean).join(' ')),
    rules: { name: FIRST_NAME_VALIDATOR, surname: LAST_NAME_VALIDATOR },
    validateOnMount: true,
    onSubmit: names =>
      update(
        {
          residences: residences.map(one => (one === residence ? { ...one, ...names } : one)),
          _prevResidencies: [...residences],
        },
        { onSuccess: orderAgain },
      ),
  });
  return (
    <NamesForm
      form={form}
      hasAddress={!!residence}
      isLoading={useAppSelector(updateMe.selectors.selectLoading) ?? false}
    />
  );
}
