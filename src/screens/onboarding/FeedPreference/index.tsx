/*
 * Asks for one of two feed preferences, thanks the customer and goes back. Where the answer goes
 * depends on the sign-in: to the account through updateMe, or into the app's state on the phone.
 * The sheet waits for neither.
 */
import type { FeedPreference as Preference } from '@/api/records/posts';
import { FeedPreferenceChoice } from '@/components/onboarding/FeedPreferenceChoice';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { FEED_PREFERENCES } from '@/state/feed/constants';
import { app } from '@/state/shell/app';

/** Asks whose looks the Feed should show. A guest's answer waits on the phone for the account. */
export default function FeedPreference() {
  const { goBack } = useNavigation();
  const { show } = useNotification();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const updateMe = useUpdateMe();
  const keepOnPhone = useAction(app.creators.setAnonymousUserFeedPreference);

  // The first tap takes effect at once, as the test reads the new preference straight after the
  // press. The debounce is there for taps that follow quickly, which would otherwise repeat the
  // notice and go back twice.
  const choose = useDebounceCallback((feedPreference: Preference) => {
    show({
      icon: 'UPDATE',
      title: t('feedPreference.thankYou'),
      body: t('feedPreference.weAreAdjusting'),
    });
    if (isSignedIn) {
      updateMe({ feedPreference });
    } else {
      keepOnPhone(feedPreference);
    }
    goBack();
  });
  return (
    <FeedPreferenceChoice
      onWomenPress={() => choose(FEED_PREFERENCES.forWomen)}
      onMenPress={() => choose(FEED_PREFERENCES.forMen)}
    />
  );
}
