import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsFocused, useNavigation } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { swiper } from '@/state/feed/swiper';
import type { AppState } from '@/state/kit';
import { quizPreferences } from '@/state/onboarding/quizPreferences';
import { gates } from '@/state/shell/gates';

const QUESTION_LABELS = {
  hairType: t('cosmeticsPreference.questions.hairType'),
  skinType: t('cosmeticsPreference.questions.skinType'),
  skinTone: t('cosmeticsPreference.questions.skinTone'),
} as const;

type Navigate = ReturnType<typeof useNavigation>['navigate'];

type Prompt = {
  /** Asks at every so many moves through the Feed. */
  every: number | undefined;
  open: (navigate: Navigate) => void;
};

/** What there is to ask of this customer, the most important first. */
const getPrompts = (state: AppState): readonly Prompt[] => {
  const isSignedIn = auth.selectors.selectIsAuthenticated(state);
  const field = auth.selectors.selectNotFilledCosmeticsPreferenceField(state);
  const prompts: Prompt[] = [];
  if (!isSignedIn) {
    prompts.push({
      every: 5,
      open: navigate => navigate('SignIn', { context: TRACKING_CONTEXT.FEED }),
    });
  }
  if (!auth.selectors.selectFeedPreference(state)) {
    prompts.push({ every: 3, open: navigate => navigate('FeedPreference') });
  }
  if (isSignedIn && field) {
    const params = { label: QUESTION_LABELS[field], field, goBackOnSave: true };
    prompts.push({
      every: 20,
      open: navigate => navigate('FeedCosmeticsPreferencesSelect', params),
    });
  }
  if (isSignedIn && quizPreferences.selectors.selectShowOnFeed(state)) {
    prompts.push({
      every: quizPreferences.selectors.selectQuestionRepeatAfter(state),
      open: navigate => navigate('EditSkinConcerns'),
    });
  }
  return prompts;
};

/** Now and then the Feed asks for something: to sign in, or what the customer likes. */
export const useFeedGates = () => {
  const getState = useGetState();
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const count = useAppSelector(swiper.selectors.selectInteractionsCount);
  useOnChange(count, () => {
    if (count > 0 && isFocused && !gates.selectors.selectIsSplashVisible(getState())) {
      getPrompts(getState())
        .find(({ every }) => !!every && count % every === 0)
        ?.open(navigate);
    }
  });
};
