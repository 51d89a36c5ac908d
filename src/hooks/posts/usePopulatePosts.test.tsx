/*
 * Mounts the hook over a list held in the route's parameters, changes that list, and checks which
 * ids reach the server.
 */
import { act } from '@testing-library/react-native';
import { useNavigationParam } from '@/hooks/core/navigation';
import { navigator } from '@/routes/service';
import { post } from '@/state/posts/post';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { usePopulatePosts } from './usePopulatePosts';

const Deck = () => {
  usePopulatePosts(useNavigationParam('BrandPostPreview', 'data') ?? []);
  return null;
};

test('only posts that are new to the list and not whole yet are asked for', async () => {
  const { service } = await openScreen(<Deck />, {
    params: { data: ['a', 'b', 'b'] },
    // This field is enough for 'a' to count as whole, which leaves 'b', listed twice, to be asked
    // for once.
    before: ({ store }) =>
      store.dispatch(post.creators.updateData({ a: { votedUsersSamples: [] } })),
  });
  const asked = () => service.bodiesOf('POST /api/v1/post/read-many');
  await eventually(() => expect(asked()).toHaveLength(1));
  // Nothing is new in this list, so no request may stand between those for 'b' and 'c'.
  act(() => navigator.setParams({ data: ['a', 'b'] }));
  act(() => navigator.setParams({ data: ['a', 'b', 'c'] }));
  await eventually(() => expect(asked()).toEqual([{ postsIds: ['b'] }, { postsIds: ['c'] }]));
});
