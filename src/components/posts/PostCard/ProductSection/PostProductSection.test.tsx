import { act, fireEvent } from '@testing-library/react-native';
import type { ProductRecord } from '@/api/records/catalogue';
import type { PostRecord } from '@/api/records/posts';
import { SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { navigator } from '@/routes/service';
import { guestProducts } from '@/state/closet/guestProducts';
import { video } from '@/state/feed/video';
import { post } from '@/state/posts/post';
import { referral } from '@/state/shell/referral';
import { ProgressRing } from '@/ui/ProgressRing/ProgressRing';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPost } from '~/service/builders/aPost';
import { aProduct } from '~/service/builders/aProduct';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { PostProductSection } from './PostProductSection';

const AROUND = [
  { sourceType: 'post', sourceId: 'look' },
  { sourceType: 'feed', sourceId: 'today' },
];

type Options = Parameters<typeof openScreen>[1] & {
  product?: Partial<ProductRecord>;
  look?: Partial<PostRecord>;
};

const openSection = async ({ product, look, ...options }: Options = {}) => {
  const item = aProduct({ _id: 'dress', sizelessSku: 'dresses', ...product });
  const app = await openScreen(
    <SourceContextProvider value={AROUND}>
      <PostProductSection
        postId="look"
        productId="dress"
        inUserProfile={false}
        context="post pic"
      />
    </SourceContextProvider>,
    options,
  );
  app.service.world.shop.products.push(item);
  app.service.answer('GET /api/v2/post/:id', aPost({ _id: 'look', item, ...look }));
  act(() => app.store.dispatch(post.creators.fetch({ data: 'look' })));
  await app.findByText(item.description ?? '');
  return app;
};

const press = (app: Awaited<ReturnType<typeof openSection>>) =>
  fireEvent.press(app.getByTestId('RequestSimilar'));

test.each([
  [{ rrp: 40, specialPrice: 29.99 }, ['$29.99', '$40']],
  [{ rrp: 40, specialPrice: 0 }, ['$40']],
  [{ rrp: 40.5 }, ['$40.50']],
  [{ rrp: 0, price: 25 }, ['$25']],
])('the price of %j reads %j', async (product, prices) => {
  const { getAllByText } = await openSection({ product });
  expect(getAllByText(/^\$/).map(({ props }) => props.children)).toEqual(prices);
});

test('a ring tells how much of the video was watched', async () => {
  const { store, queryByTestId, UNSAFE_getByType } = await openSection({
    product: { imageUrl: 'dress.webp' },
  });
  expect(queryByTestId('ProgressCircle')).toBeNull();
  const report = { progressKey: 'look', currentTime: 3, seekableDuration: 10, viewTimestamp: 1 };
  act(() => store.dispatch(video.creators.setProgress(report)));
  expect(UNSAFE_getByType(ProgressRing).props.angle).toBe(126);
});

test('a customer adds until the limit, and the server learns from where', async () => {
  const app = await openSection({ signedInAs: aCustomer(), product: { maxQuantity: 2 } });
  press(app);
  await app.findByText('Added');
  await eventually(() =>
    expect(app.service.requestsTo('POST /api/shop/cart/item/v1')[0]?.body).toEqual({
      quantity: 1,
      productItemId: 'dress',
      source: AROUND,
    }),
  );
  press(app);
  await eventually(() =>
    expect(app.service.requestsTo('PUT /api/shop/cart/item/v1')[0]?.body).toEqual({
      quantity: 2,
      productItemId: 'dress',
    }),
  );
  expect(app.opened).toEqual([]);
  press(app);
  expect(app.opened).toMatchObject([
    { name: 'QuantityError', params: { limitError: true, limitQuantity: 2 } },
  ]);
});

test('a guest adds to the cart on the phone', async () => {
  const app = await openSection({ product: { wish: true } });
  press(app);
  expect(guestProducts.selectors.selectQuantity(app.store.getState(), 'dress')).toBe(1);
  app.getByLabelText('Add to cart');
});

test('what is on the wish list moves to the cart; what is sold out can be waited for', async () => {
  const app = await openSection({ signedInAs: aCustomer(), product: { wish: true, quantity: 1 } });
  fireEvent.press(app.getByLabelText('Move to Cart'));
  await eventually(() =>
    expect(app.service.requestsTo('POST /api/shop/wishlist/item/move/v1')).toHaveLength(1),
  );
  app.unmount();

  const soldOut = await openSection({ look: { product: { inStock: false } } });
  fireEvent.press(soldOut.getByLabelText('Notify Me'));
  expect(soldOut.opened).toMatchObject([
    { name: 'WaitList', params: { sizelessSku: 'dresses', context: 'post pic' } },
  ]);
});

test('who followed a link to the item sees its page at once, and only once', async () => {
  const hash = 'abcd1234';
  const look = { shareLink: `https://mivo.test/fe${hash}` };
  const follow = (authHash: string | null) =>
    openSection({
      look,
      params: { hash },
      before: ({ store }) =>
        store.dispatch(referral.creators.setReferral({ data: { postHash: hash, authHash } })),
    });
  const linked = await follow(null);
  expect(linked.opened).toMatchObject([{ name: 'Product', params: { productId: 'dress' } }]);
  expect(navigator.getCurrentRoute()?.params).toEqual({ hash: null });
  linked.unmount();

  // A link to the look itself opens nothing more.
  expect((await follow('efgh5678')).opened).toEqual([]);
});
