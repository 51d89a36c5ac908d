/*
 * Opens the list of a post's voters as a customer who has voted, then checks the counts on the
 * tabs, the paging and the change to the other vote.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { scrollListToEnd } from '~/test/lists';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import PostVotes from '.';

test('the voters come in pages and by their vote; the customer’s own row leads nowhere', async () => {
  const me = aCustomer({ username: 'myself' });
  const { service, opened } = await openScreen(<PostVotes />, {
    route: 'PostVotes',
    params: { postId: 'p1' },
    signedInAs: me,
    before: ({ service: { world }, store }) => {
      const counts = { recommendedCount: 1500, disapprovedCount: 12 };
      const account = world.accounts.find(me.email);
      world.looks.push({ _id: 'p1', ...counts });
      // The tabs take their counts from the post in the store, so the world's look alone would not
      // be enough; 1500 shows as 1.5k.
      store.dispatch(post.creators.updateData({ p1: counts }));
      if (account) {
        world.votes.of(account).set('p1', 'recommended');
      }
    },
  });
  const getQueries = () =>
    service.requestsTo('GET /api/v1/post/:id/users').map(({ query }) => query);
  fireEvent.press(await screen.findByText('myself'));
  expect(opened).toEqual([]);
  expect(screen.getByText('Keep it - 1.5k')).toBeTruthy();

  await scrollListToEnd();
  // The first request has no last; the second carries one, to go on from where the first page
  // ended.
  await eventually(() =>
    expect(getQueries()[1]).toEqual({ type: 'recommended', last: expect.any(String) }),
  );
  fireEvent.press(screen.getByText('Return it - 12'));
  expect(screen.queryByText('myself')).toBeNull();
  // The other vote has a list of its own, so its first request starts without last.
  await eventually(() => expect(getQueries().at(-1)).toEqual({ type: 'disapproved' }));
});
