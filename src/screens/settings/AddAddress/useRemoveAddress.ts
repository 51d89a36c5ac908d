import { useState } from 'react';
import type { Residence } from '@/api/records/account';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { askToConfirm } from '@/platform/alert';
import { auth } from '@/state/account/auth';

/** Asks, removes the address that is found then, and leads to the list of those that are left. */
export const useRemoveAddress = (findPlace: (stored: readonly Residence[]) => number) => {
  const navigation = useNavigation();
  const getState = useGetState();
  const save = useUpdateMe();
  const [isRemoving, setIsRemoving] = useState(false);

  const showList = () => {
    if (navigation.getState()?.routes.some(({ name }) => name === 'Shipping')) {
      navigation.navigate('Shipping');
    } else {
      // This form must not stay under the list: its address is gone.
      navigation.replace('Shipping');
    }
  };

  const remove = async () => {
    const isSure = await askToConfirm({
      title: t('shipping.deleteAlertTitle'),
      message: t('shipping.deleteAlertMessage'),
      cancelText: t('shipping.cancel'),
      confirmText: t('shipping.delete'),
      isDestructive: true,
    });
    if (!isSure) {
      return;
    }
    const stored = auth.selectors.selectAddresses(getState());
    const place = findPlace(stored);
    if (place < 0) {
      showList();
      return;
    }
    setIsRemoving(true);
    const { kind } = await save({ residences: stored.toSpliced(place, 1) });
    setIsRemoving(false);
    if (kind === 'done') {
      showList();
    }
  };

  return { remove, isRemoving };
};
