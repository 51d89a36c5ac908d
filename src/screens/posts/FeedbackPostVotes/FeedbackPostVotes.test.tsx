import { fireEvent, screen } from '@testing-library/react-native';
import { feedbackVotes } from '@/state/feed/feedbackVotes';
import { aPerson } from '~/service/builders/aPerson';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import FeedbackPostVotes from '.';

const VOTERS = 'GET /api/v1/post/users';

test('a voter of both posts is listed once, and never under the other kind of vote', async () => {
  const keeper = aPerson({ username: 'keeper' });
  const { service, store } = await openScreen(<FeedbackPostVotes />, {
    route: 'FeedbackPostVotes',
    params: { postIds: ['p1', 'p2'] },
    before: app => app.service.answer(VOTERS, { data: [keeper, keeper], isLast: true }),
  });
  await screen.findByText('keeper');
  expect(service.requestsTo(VOTERS)[0]?.query).toEqual({
    type: 'recommended',
    postIds: ['p1', 'p2'],
  });

  service.answer(VOTERS, { status: 400, body: { code: 'X' } });
  fireEvent.press(screen.getByText(/Return it/));
  await eventually(() =>
    expect(feedbackVotes.selectors.selectIsLoading(store.getState(), 'p1', 'p2')).toBe(false),
  );
  expect(screen.queryByText('keeper')).toBeNull();
});
