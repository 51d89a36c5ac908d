import { useEffect } from 'react';
import { IntroPage } from '@/components/onboarding/IntroPage';
import { useEndFirstLook } from '@/hooks/core/firstLook';
import { useIsFocused, useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { SignInContent } from '@/screens/account/SignIn/SignInContent';
import { auth } from '@/state/account/auth';
import { intro } from '@/state/onboarding/intro';

/** The wall: the only way past it is to sign in. */
export default function IntroSignIn() {
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const hasPreference = !!useAppSelector(auth.selectors.selectFeedPreference);
  const complete = useAction(intro.creators.setIntroCompleted);
  useEndFirstLook();

  // On focus too: who comes back from the question must not be left here, signed in.
  useEffect(() => {
    if (!isSignedIn) {
      return;
    }
    if (hasPreference) {
      complete();
    } else if (isFocused) {
      navigate('IntroFeedPreference');
    }
  }, [isSignedIn, hasPreference, isFocused, complete, navigate]);

  return (
    <IntroPage>
      <SignInContent />
    </IntroPage>
  );
}
