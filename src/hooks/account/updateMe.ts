import { useCallback } from 'react';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { ProfileUpdate } from '@/state/account/profileUpdate';
import { updateMe } from '@/state/account/updateMe';

/**
 * Changes the customer's profile, and gives the outcome. A refusal is told in a notice; a success only
 * with a title for it.
 */
export const useUpdateMe = (successTitle?: string) => {
  const getState = useGetState();
  const send = useSend(updateMe.creators.fetch);
  return useCallback(
    (change: ProfileUpdate, options?: { onSuccess?: () => void }) => {
      const { selectAddresses, selectUserId } = auth.selectors;
      const data = {
        // Shows the new list at once: the next one is made from it, and must not lack an address.
        ...(change.residences && { _prevResidencies: [...selectAddresses(getState())] }),
        ...change,
      };
      return send(
        {
          data,
          ...(successTitle && { successNotification: { title: successTitle } }),
          showErrorNotification: true,
          ...options,
        },
        { myUserId: selectUserId(getState()) },
      );
    },
    [successTitle, getState, send],
  );
};
