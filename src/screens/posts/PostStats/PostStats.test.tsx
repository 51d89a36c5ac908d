/*
 * Opens the statistics screen against a test service and checks the texts that it shows. Both
 * tests go through open, which seeds the looks, the product and the store; one follows a sale
 * through to the earnings, the other a load that fails.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { addToCart } from '@/state/closet/requests';
import { postStats } from '@/state/credits/postStats';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aPost } from '~/service/builders/aPost';
import { aProduct } from '~/service/builders/aProduct';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import PostStats from '.';

jest.mock('@/platform/video', () => ({ VideoSurface: () => null }));

const creator = aCustomer({ _id: 'creator' });
const item = aProduct({ _id: 'coat', rrp: 95, stock: 3 });

const open = (postId: string) =>
  openScreen(<PostStats />, {
    route: 'PostStats',
    params: { postId },
    signedInAs: creator,
    before: ({ service: { world }, store }) => {
      const look = aPost({ _id: 'mine', user: aPerson({ _id: creator._id }), views: 1500 });
      world.looks = [look, aPost({ _id: 'theirs' })];
      world.shop.products.push(item);
      // The screen takes the video from the post's own state, so either post is given one here;
      // without it no play badge would be drawn.
      store.dispatch(post.creators.updateData({ [postId]: { video: look.video } }));
    },
  });

test('views, and a sale that began on the post, show as earnings', async () => {
  const { store, service } = await open('mine');
  await screen.findByText('1.5k');
  const { world } = service;
  const source = [{ sourceType: 'post', sourceId: 'mine' }];
  act(() => {
    store.dispatch(
      addToCart.creators.fetch({ data: { productId: item._id, quantity: 1, source } }),
    );
  });
  await eventually(() => expect(world.leads).toHaveLength(1));
  // Orders are placed for the accounts behind the leads, so a lead must have arrived first: with
  // none, this loop would place nothing.
  for (const { account } of world.leads) {
    world.orders.place(account, { lines: [{ item, quantity: 1 }] });
  }
  // The screen fetched when it opened, before the sale, so the figures need a second fetch.
  act(() => store.dispatch(postStats.creators.fetch({ data: { id: 'mine' } })));
  // The sales counter and the sales earnings row read the same total, hence two matches.
  expect(await screen.findAllByText('$9.50')).toHaveLength(2);
  expect(screen.getAllByText('$20.00')).toHaveLength(2);
  expect(screen.getByText('1')).toBeTruthy();
});

test('after a failure the figures are empty, and the video still plays', async () => {
  await open('theirs');
  // Two earnings rows and two summary rows put the sign before an empty amount, which makes four.
  expect(await screen.findAllByText('$')).toHaveLength(4);
  expect(screen.getByTestId('PostStatsPlay')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Play the video'));
  expect(screen.queryByTestId('PostStatsPlay')).toBeNull();
});
