import { useEffect } from 'react';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { SignInContent } from './SignInContent';

/** Closes by itself once somebody is signed in, whichever step led there. */
export default function SignIn() {
  const { goBack } = useNavigation();
  const isAuthenticated = useAppSelector(auth.selectors.selectIsAuthenticated);
  useEffect(() => {
    if (isAuthenticated) {
      goBack();
    }
  }, [isAuthenticated]);
  return <SignInContent />;
}
