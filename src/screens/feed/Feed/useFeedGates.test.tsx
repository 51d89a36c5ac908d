import { act } from '@testing-library/react-native';
import { auth } from '@/state/account/auth';
import { swiper } from '@/state/feed/swiper';
import { quizPreferences } from '@/state/onboarding/quizPreferences';
import { app as appSlice } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { useFeedGates } from './useFeedGates';

const Feed = () => {
  useFeedGates();
  return null;
};

/** Pages on through the Feed, and lists at which move each prompt opened. */
const pageOn = async (moves: number, options: Parameters<typeof openScreen>[1] = {}) => {
  const { store, opened } = await openScreen(<Feed />, options);
  act(() => store.dispatch(gates.creators.setIsSplashVisible(false)));
  const prompts: [move: number, name?: string][] = [];
  for (let move = 1; move <= moves; move++) {
    act(() => store.dispatch(swiper.creators.setPosition(move)));
    if (opened.length > prompts.length) {
      prompts.push([move, opened.at(-1)?.name]);
    }
    // Back to the first look: that is no move.
    act(() => store.dispatch(swiper.creators.setPosition(0)));
  }
  return { prompts, opened };
};

test('a guest is asked to sign in, and between that for a preference', async () => {
  const { prompts } = await pageOn(15);
  expect(prompts).toEqual([
    [3, 'FeedPreference'],
    [5, 'SignIn'],
    [6, 'FeedPreference'],
    [9, 'FeedPreference'],
    [10, 'SignIn'],
    [12, 'FeedPreference'],
    [15, 'SignIn'],
  ]);
  const known = await pageOn(9, {
    before: ({ store }) =>
      store.dispatch(appSlice.creators.setAnonymousUserFeedPreference('for-women')),
  });
  expect(known.prompts).toEqual([[5, 'SignIn']]);
});

test('a customer is asked what the profile lacks, and the question of the quiz', async () => {
  const customer = aCustomer({ feedPreference: 'for-men', cosmeticsPreference: undefined });
  const { prompts, opened } = await pageOn(28, {
    signedInAs: customer,
    before: ({ store }) => {
      const question = { id: 'q', label: '', answers: [], repeatAfter: 7 };
      const answer = { data: { question, userAnswersIds: [] } };
      store.dispatch({ type: quizPreferences.types.SET_DATA, payload: { data: answer } });
      expect(auth.selectors.selectIsAuthenticated(store.getState())).toBe(true);
    },
  });
  const quiz = 'EditSkinConcerns';
  expect(prompts).toEqual([
    [7, quiz],
    [14, quiz],
    [20, 'FeedCosmeticsPreferencesSelect'],
    [21, quiz],
    [28, quiz],
  ]);
  expect(opened[2]?.params).toEqual({
    field: 'hairType',
    label: 'What is your Hair Type?',
    goBackOnSave: true,
  });
});

test('nothing is asked while the splash covers the Feed', async () => {
  const { store, opened } = await openScreen(<Feed />);
  act(() => store.dispatch(gates.creators.setIsSplashVisible(true)));
  for (const position of [1, 2, 3, 4, 5]) {
    act(() => store.dispatch(swiper.creators.setPosition(position)));
  }
  expect(opened).toEqual([]);
});
