import { useState } from 'react';
import { useSaveProfile } from '@/hooks/account/updateMe';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { trackAddAddress } from '@/hooks/onboarding/addressTracking';
import { auth } from '@/state/account/auth';
import { useForm } from '@/ui/Form/useForm';
import { AddAddressLayout } from './AddAddressLayout';
import { useRemoveAddress } from './useRemoveAddress';
import { addressFormSchema, getStartingValues, mapValuesToResidences } from './values';

/** Adds an address, or changes or removes the one at `shippingAddressIndex`. */
export default function AddAddress() {
  const index = useNavigationParam('AddAddress', 'shippingAddressIndex');
  const context = useNavigationParam('AddAddress', 'context');
  const addresses = useAppSelector(auth.selectors.selectAddresses);
  const getState = useGetState();
  const save = useSaveProfile();
  const close = useCloseScreen();
  const { remove, isRemoving } = useRemoveAddress(index);

  const [initialValues] = useState(() => getStartingValues(getState(), index));
  const form = useForm({
    initialValues,
    rules: addressFormSchema,
    onSubmit: values =>
      save(mapValuesToResidences(values, addresses, index), () => {
        trackAddAddress(context);
        close();
      }),
  });

  return (
    <AddAddressLayout
      form={form}
      title={useNavigationParam('AddAddress', 'title')}
      showIconSection={useNavigationParam('AddAddress', 'showIconSection') ?? false}
      hasAddress={addresses.length > 0}
      isRemoving={isRemoving}
      onRemove={index !== undefined && addresses.length > 1 ? remove : undefined}
    />
  );
}
