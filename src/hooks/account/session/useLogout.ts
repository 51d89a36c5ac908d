import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { credentials } from '@/state/account/credentials';
import { referral } from '@/state/shell/referral';

/** Signs the whole app out. Everything else follows from nobody being signed in any more. */
export const useLogout = () => {
  const dispatch = useDispatch();
  return useCallback(() => {
    // Only here: where the server ends a session, its customer may just have opened a link.
    dispatch(referral.creators.forget());
    dispatch(credentials.creators.clear());
  }, [dispatch]);
};
