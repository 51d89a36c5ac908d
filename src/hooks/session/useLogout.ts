import { credentials } from '@/state/account/credentials';
import { useAction } from '../store';

const signOut = () => credentials.creators.clear();

/** Signs the whole app out. Everything else follows from nobody being signed in any more. */
export const useLogout = () => useAction(signOut);
