import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigationParam, useRouteParams } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { auth } from '@/state/account/auth';
import { updateMe } from '@/state/account/updateMe';
import { BILLING_NAME_NEED_SPLIT } from '@/state/orders/errorCodes';
import { selectPayHandlerName } from '@/state/payments/payment';
import { useForm } from '@/ui/Form/useForm';
import { splitFullName } from '@/utils/fullName';
import { FIRST_NAME_VALIDATOR, LAST_NAME_VALIDATOR } from '@/utils/validators';
import { NamesForm } from './NamesForm';

/** Has an address's name split into a first and a last one, and then orders again. */
export default function ConfirmOrderNames() {
  const getState = useGetState();
  const close = useCloseScreen();
  const update = useUpdateMe();
  const params = useRouteParams();
  const code = useNavigationParam('ConfirmOrderNames', 'code');
  const residences = useAppSelector(auth.selectors.selectAddresses);
  const flag = code === BILLING_NAME_NEED_SPLIT ? 'billing' : 'shipping';
  const residence = residences.find(address => address[flag]);

  const form = useForm({
    initialValues: splitFullName([residence?.name, residence?.surname].filter(Boolean).join(' ')),
    rules: { name: FIRST_NAME_VALIDATOR, surname: LAST_NAME_VALIDATOR },
    validateOnMount: true,
    onSubmit: async names => {
      const { kind } = await update({
        residences: residences.map(one => (one === residence ? { ...one, ...names } : one)),
      });
      const pay = params?.[selectPayHandlerName(getState())];
      // Whoever has closed the sheet meanwhile no longer wants the order.
      if (kind === 'done' && close() && typeof pay === 'function') {
        pay();
      }
    },
  });
  return (
    <NamesForm
      form={form}
      hasAddress={!!residence}
      isLoading={useAppSelector(updateMe.selectors.selectLoading) ?? false}
    />
  );
}
