import { useAction } from '@/hooks/core/store';
import { credentials } from '@/state/account/credentials';

const signOut = () => credentials.creators.clear();

/** Signs the whole app out. Everything else follows from nobody being signed in any more. */
export const useLogout = () => useAction(signOut);
