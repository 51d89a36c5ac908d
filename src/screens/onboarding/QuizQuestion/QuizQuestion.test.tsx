/*
 * Runs the quiz screen over the feed against the test service, from the first question to the
 * arrival of the next.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { quiz } from '@/state/onboarding/quiz';
import { aCustomer } from '~/service/builders/aCustomer';
import { openOverFeed } from '~/test/openOverFeed';
import { eventually } from '~/test/startApp';
import QuizQuestion from '.';

test('the first question by order needs its one answer, and the next one follows', async () => {
  // The quiz is fetched before the screen opens, because the screen itself fetches only after an
  // answer.
  const { store, bodiesOf, getNotice } = await openOverFeed(
    { QuizQuestion },
    { signedInAs: aCustomer(), before: ({ store }) => store.dispatch(quiz.creators.fetch()) },
  );
  await screen.findByText('What do you shop for most?');
  expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled();
  // Two answers are pressed in turn; the second replaces the first, so only 'work' is sent below.
  fireEvent.press(screen.getByText('Every day'));
  fireEvent.press(screen.getByText('Work'));
  await act(async () => fireEvent.press(screen.getByText('Continue')));
  // The store moves on only once the quiz has been fetched again, hence the wait.
  await eventually(() =>
    expect(quiz.selectors.selectFeedQuestion(store.getState())?.id).toBe('mainSkinConcerns'),
  );
  expect(bodiesOf('POST /social/quiz/questions/occasion/answers/v1')).toEqual([
    { answersIds: 'work' },
  ]);
  expect(getNotice()).toBe('Thanks for your answer');
});
