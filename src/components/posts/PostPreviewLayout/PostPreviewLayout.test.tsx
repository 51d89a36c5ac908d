/*
 * Checks which control the preview's header offers on its right: deletion for the customer's own
 * post, the credits for somebody else's. Both tests start from `openPreview`, which signs in as
 * `me`, serves the post with the chosen author and returns once the store holds that author.
 */
import { act, fireEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPost } from '~/service/builders/aPost';
import { answerAlert } from '~/test/alerts';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { PostPreviewLayout } from './PostPreviewLayout';

const DELETE = 'DELETE /api/v1/post/:id';

const openPreview = async (author: string) => {
  const app = await openScreen(
    <PostPreviewLayout pagePostId="look">
      <Text>the deck</Text>
    </PostPreviewLayout>,
    {
      route: 'ProfilePostPreview',
      params: { postId: 'look' },
      signedInAs: aCustomer({ _id: 'me' }),
    },
  );
  // The answer has to stand ready before the fetch is dispatched.
  app.service.answer('GET /api/v2/post/:id', aPost({ _id: 'look', user: { _id: author } }));
  act(() => app.store.dispatch(post.creators.fetch({ data: 'look' })));
  // The header's choice rests on the author, so no test looks at it before the store has one.
  await eventually(() =>
    expect(post.selectors.selectUser(app.store.getState(), 'look')).toBe(author),
  );
  return app;
};

test('a post of their own can be deleted, once the customer has chosen so', async () => {
  const { service, getByLabelText, queryByTestId } = await openPreview('me');
  expect(queryByTestId('creditsButton')).toBeNull();
  service.answer(DELETE, {});
  const choose = async (option: string) => {
    fireEvent.press(getByLabelText('Delete'));
    await answerAlert(option);
    // Gives a request time to go out; without the pause, the empty list after `Cancel` would prove
    // little.
    await new Promise(resolve => setTimeout(resolve, 50));
  };
  await choose('Cancel');
  expect(service.requestsTo(DELETE)).toEqual([]);
  await choose('Delete');
  // Arrays must match in length here, so this also rules out a second deletion.
  expect(service.requestsTo(DELETE)).toMatchObject([{ path: '/api/v1/post/look' }]);
  await eventually(() =>
    expect(service.requestsTo('GET /shop/sales/user-orders/v1')).toHaveLength(1),
  );
});

test('over the posts of others stand the credits', async () => {
  const { getByTestId, queryByLabelText } = await openPreview('somebody');
  getByTestId('creditsButton');
  expect(queryByLabelText('Delete')).toBeNull();
});
