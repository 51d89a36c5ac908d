import { useState } from 'react';
import type { Residence } from '@/api/records/account';
import { findAddress } from '@/components/onboarding/address/findAddress';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { trackAddAddress } from '@/hooks/onboarding/addressTracking';
import { auth } from '@/state/account/auth';
import { useForm } from '@/ui/Form/useForm';
import { AddAddressLayout } from './AddAddressLayout';
import { useRemoveAddress } from './useRemoveAddress';
import {
  type AddressFormValues,
  addressFormSchema,
  getStartingValues,
  mapValuesToResidences,
} from './values';

/** Adds an address, or changes or removes the one that is at `shippingAddressIndex` as it opens. */
export default function AddAddress() {
  const index = useNavigationParam('AddAddress', 'shippingAddressIndex');
  const context = useNavigationParam('AddAddress', 'context');
  const addresses = useAppSelector(auth.selectors.selectAddresses);
  const getState = useGetState();
  const save = useUpdateMe();
  const close = useCloseScreen();

  const [opened] = useState(index === undefined ? undefined : addresses[index]);
  // Read once: a first address enters the store while it is saved, and would show the checkboxes.
  const [hasAddress] = useState(addresses.length > 0);
  const [initialValues] = useState(() => getStartingValues(getState(), opened));
  const findPlace = (stored: readonly Residence[], values: AddressFormValues) => {
    const place = findAddress(stored, opened, index);
    // The server may have taken an earlier save whose answer was lost.
    return place < 0 ? findAddress(stored, values) : place;
  };
  const form = useForm({
    initialValues,
    rules: addressFormSchema,
    onSubmit: async typed => {
      const values = { ...typed, street: typed.street?.trim() };
      const stored = auth.selectors.selectAddresses(getState());
      const change = mapValuesToResidences(values, stored, findPlace(stored, values));
      const { kind } = await save(change);
      if (kind === 'done') {
        trackAddAddress(context);
        close();
      }
    },
  });
  const { remove, isRemoving } = useRemoveAddress(stored =>
    findPlace(stored, form.getState().values),
  );

  return (
    <AddAddressLayout
      form={form}
      title={useNavigationParam('AddAddress', 'title')}
      showIconSection={useNavigationParam('AddAddress', 'showIconSection') ?? false}
      hasAddress={hasAddress}
      isRemoving={isRemoving}
      onRemove={index !== undefined && addresses.length > 1 ? remove : undefined}
    />
  );
}
