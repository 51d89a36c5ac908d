/*
 * Follows the skin concerns question through a failed load, a second opening, an answer and a
 * third opening. It checks the request that was sent, the state of the Feed's prompt and the mark
 * on the earlier answer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { goBack, navigate } from '@/routes/service';
import { quizPreferences } from '@/state/onboarding/quizPreferences';
import { aCustomer } from '~/service/builders/aCustomer';
import { openOverFeed } from '~/test/openOverFeed';
import { eventually } from '~/test/startApp';
import EditSkinConcerns from '.';

test('a question that failed is asked for again, and its answers are marked the next time', async () => {
  const { store, bodiesOf, getRoutes } = await openOverFeed(
    { EditSkinConcerns },
    {
      signedInAs: aCustomer(),
      // Just the first request fails; the one made at the second opening gets the service's usual
      // answer.
      before: ({ service }) =>
        service.answer('GET /social/quiz/questions/mainSkinConcerns/v1', {
          status: 400,
          body: { message: 'Not now' },
          times: 1,
        }),
    },
  );
  await screen.findByText('Not now');
  await act(async () => goBack());
  await act(async () => navigate('EditSkinConcerns'));
  fireEvent.press(await screen.findByText('Redness'));
  await act(async () => fireEvent.press(screen.getByText('Continue')));
  expect(getRoutes()).toEqual(['Feed']);
  // Once the answer is in, the Feed should no longer ask this question.
  await eventually(() =>
    expect(quizPreferences.selectors.selectShowOnFeed(store.getState())).toBe(false),
  );
  expect(bodiesOf('POST /social/quiz/questions/mainSkinConcerns/answers/v1')).toEqual([
    { answersIds: ['redness'] },
  ]);

  await act(async () => navigate('EditSkinConcerns'));
  // getByRole throws on more than one match, so this also proves that no other answer is checked.
  expect(screen.getByRole('checkbox', { checked: true })).toHaveTextContent(/Redness/);
});
