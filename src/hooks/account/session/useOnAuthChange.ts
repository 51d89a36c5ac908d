import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';

/** Tells of each sign-in and sign-out that happens while the component is there. */
export const useOnAuthChange = (onSignIn?: () => void, onSignOut?: () => void) => {
  const isAuthenticated = useAppSelector(auth.selectors.selectIsAuthenticated);
  useOnChange(isAuthenticated, () => (isAuthenticated ? onSignIn : onSignOut)?.());
};
