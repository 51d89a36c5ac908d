/*
 * Offers two feed preferences and ends the intro with either: a press sends the chosen value to
 * the customer's profile and marks the intro as completed in the store.
 */
import type { FeedPreference } from '@/api/records/posts';
import { FeedPreferenceChoice } from '@/components/onboarding/FeedPreferenceChoice';
import { IntroPage } from '@/components/onboarding/IntroPage';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useAction } from '@/hooks/core/store';
import { FEED_PREFERENCES } from '@/state/feed/constants';
import { intro } from '@/state/onboarding/intro';

/** The intro's one question. The tabs follow at once, whatever the server makes of the answer. */
export default function IntroFeedPreference() {
  const updateMe = useUpdateMe();
  const complete = useAction(intro.creators.setIntroCompleted);
  const choose = (feedPreference: FeedPreference) => {
    // Not awaited, so `complete` runs within the same press and a slow connection cannot hold the
    // customer here.
    updateMe({ feedPreference });
    complete();
  };
  return (
    <IntroPage>
      <FeedPreferenceChoice
        onWomenPress={() => choose(FEED_PREFERENCES.forWomen)}
        onMenPress={() => choose(FEED_PREFERENCES.forMen)}
      />
    </IntroPage>
  );
}
