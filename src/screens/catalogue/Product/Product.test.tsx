import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { shareText } from '@/platform/share';
import { navigator } from '@/routes/service';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { relatedPosts } from '@/state/catalogue/relatedPosts';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';
import type { ProductSize } from '@/state/entities/records';
import { entityLoadedBatch } from '@/state/shell/entityLoadedBatch';
import { modal } from '@/state/shell/modal';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPost } from '~/service/builders/aPost';
import { aProduct } from '~/service/builders/aProduct';
import { events } from '~/test/events';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import Product from '.';

jest.mock('@/platform/share', () => ({ shareText: jest.fn() }));
jest.mock('@/platform/analytics/track', () => ({ track: jest.fn(), trackErrorHandled: jest.fn() }));
beforeEach(() => jest.clearAllMocks());

const FAMILY = 'GET /api/catalog/item/:sku/v2';
const SIBLINGS = 'POST /api/catalog/item/search/v2';
/** Green, on sale, in five colours; two looks show it. */
const NOOR = { productId: 'noor-slip-dress-xs', sizelessSku: 'noor-slip-dress' };

type Options = Parameters<typeof openScreen>[1];

const openPage = (options?: Options) =>
  openScreen(<Product />, { route: 'Product', params: NOOR, ...options });

/** A family K that the store holds and the service fails to give. The page shows its size a. */
const openHeld = (sizes: Record<string, ProductSize>, family?: object, options?: Options) =>
  openPage({
    signedInAs: aCustomer(),
    params: { productId: 'a', sizelessSku: 'K' },
    ...options,
    before: ({ store, service }) => {
      service.answer(FAMILY, { status: 404 });
      for (const [id, size] of Object.entries(sizes)) {
        service.world.shop.products.push(aProduct({ _id: id, sizelessSku: 'K' }));
        const held = { _id: id, size: id, sizelessSku: 'K', ...size };
        store.dispatch(productSize.creators.updateData({ [id]: held }));
      }
      const K = { sizelessSku: 'K', brandName: 'Acme', sizes: Object.keys(sizes), ...family };
      store.dispatch(productSizeless.creators.updateData({ K }));
    },
  });

const params = () => navigator.getCurrentRoute()?.params;
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const cartButton = () => screen.getByTestId('productModalGetButton');
const picture = () => screen.getAllByTestId('ProductFullImage')[0]?.props['source'];
const dragTo = (y: number) =>
  fireEvent(screen.getByTestId('Product'), 'scrollEndDrag', {
    nativeEvent: { contentOffset: { x: 0, y } },
  });
const siblingsLoaded = ({ store }: Awaited<ReturnType<typeof openPage>>) =>
  eventually(() =>
    expect(
      productSizeless.selectors.selectIsProductFetched(store.getState(), 'noor-slip-dress-red'),
    ).toBe(true),
  );

test('the page shows what the store holds when its family fails to load, and reports its view', async () => {
  const { store } = await openHeld({
    a: { stock: 2, rrp: 40, special_price: 0, description: 'Shirt', image: 'shirt' },
  });
  screen.getByText('#Acme');
  screen.getByText('Shirt');
  // A special price of 0 is none.
  expect(screen.getByTestId('ProductPrice')).toHaveTextContent('$40.00');
  expect(screen.queryByTestId('ProductPreviousPrice')).toBeNull();
  expect(events('item_loaded')).toStrictEqual([
    { price: 40, itemId: 'a', isSoldOut: false, hasDiscount: false },
  ]);
  expect(entityLoadedBatch.selectors.selectBatch(store.getState(), 'product')).toMatchObject([
    { productId: 'a', sizelessSku: 'K' },
  ]);
});

test('a page that opened without a network fills when there is one again', async () => {
  const reviews = 'GET /api/content/similar-to-item/:id/v1';
  const { service } = await openPage({
    before: app => {
      for (const route of [FAMILY, reviews] as const) {
        app.service.answer(route, { connection: 'lost', times: 3 });
      }
    },
  });
  dragTo(30);
  await eventually(() => expect(service.requestsTo(FAMILY)).toHaveLength(3));
  await eventually(() => expect(service.requestsTo(reviews)).toHaveLength(3));
  expect(screen.queryByText('#Nuvary')).toBeNull();
  await screen.findByText('#Nuvary');
  expect(screen.queryByText('Be the first to review this product')).toBeNull();
  await screen.findByText('There are no more reviews of this product.');
});

test('misshapen fields leave the page standing', async () => {
  const lists = { sizes: null, relatedItems: 'K2', postsSample: 3, boughtUserSamples: {} };
  const info = { tags: [{}, 'Silk'], about: {}, color: {}, hasProductInfo: true };
  const product = { sizelessSku: 'K', item: { _id: 'a' }, ...lists, ...info };
  await openPage({
    params: { productId: 'a', sizelessSku: 'K' },
    before: ({ service }) => service.answer(FAMILY, { product }),
  });
  fireEvent.press(await screen.findByText('Product Information'));
  fireEvent.press(screen.getByText('Product tags'));
  screen.getByText('Silk');
  expect(screen.queryByText('About the product')).toBeNull();
});

test('quick switches of colour load only the last family, and the gallery keeps to its slides', async () => {
  const app = await openPage();
  await siblingsLoaded(app);
  const swatches = screen.getAllByRole('radio').slice(0, 5);
  expect(swatches.map(({ props }) => props['accessibilityLabel'])).toEqual([
    'Green',
    'Beige',
    'Black',
    'Purple',
    'Red',
  ]);
  fireEvent.press(screen.getByLabelText('Next picture'));
  screen.getByLabelText('Previous picture');

  choose('Black');
  choose('Red');
  screen.getByRole('radio', { name: 'Red', checked: true });
  // No look shows the red one.
  expect(screen.queryByLabelText('Previous picture')).toBeNull();
  expect(JSON.stringify(picture())).toContain('noor-slip-dress-red');
  await eventually(() =>
    expect(app.service.requestsTo(FAMILY).map(({ path }) => path.split('/')[4])).toEqual([
      'noor-slip-dress',
      'noor-slip-dress-red',
    ]),
  );
  expect(app.service.requestsTo(SIBLINGS)).toHaveLength(1);
});

test('a colour that names no size cannot be chosen', async () => {
  await openHeld({ a: {} }, { relatedItems: ['unknown'] });
  fireEvent.press(screen.getAllByRole('radio', { checked: false })[0] ?? cartButton());
  expect(params()).toEqual({ productId: 'a', sizelessSku: 'K' });
});

test.each([
  ['the same blur hash', '00AAAA', '00AAAA', 'first'],
  ['another blur hash', '00AAAA', '00BBBB', 'second'],
  ['no blur hashes', undefined, undefined, 'second'],
])('the picture after a change to a size with %s', async (_, first, second, shown) => {
  await openHeld({
    a: { stock: 1, image: 'first', blurHash: first },
    b: { stock: 1, image: 'second', blurHash: second },
  });
  choose('b');
  expect(JSON.stringify(picture())).toContain(shown);
});

test('each pinch is counted, and the count goes with the discover tap, once', async () => {
  const { opened, unmount } = await openHeld({ a: { stock: 1, rrp: 40 } });
  for (const scale of [2, 3]) {
    await act(async () =>
      fireGestureHandler(getByGestureTestId('pinch'), [
        { state: State.ACTIVE, scale: 1 },
        { scale: 1.5 },
        { scale },
      ]),
    );
  }
  await eventually(() =>
    expect(events('item_image_zoomed')).toMatchObject([{ zoomCount: 1 }, { zoomCount: 2 }]),
  );
  fireEvent.press(screen.getByText('How others Review It'));
  fireEvent.press(screen.getByText('How others Review It'));
  unmount();
  expect(opened).toMatchObject([{ name: 'Discover', params: { productId: 'a' } }]);
  expect(events('discover_tapped')).toMatchObject([{ context: 'itemLoaded', zoomCount: 2 }]);
});

test('a share sends the link of the shown size, and reports the tap and the channel', async () => {
  jest.mocked(shareText).mockResolvedValue({ kind: 'shared', channel: 'pigeon' });
  const { service } = await openPage();
  fireEvent.press(await screen.findByLabelText('Share this product'));
  const link = service.world.shop.brands.find(({ _id }) => _id === 'nuvary')?.shareLink;
  expect(shareText).toHaveBeenCalledWith(`${link}/${NOOR.productId}`);
  const about = { price: 106, productId: NOOR.productId, brandName: 'Nuvary', authenticated: 'no' };
  expect(events('product_shared_tapped')).toMatchObject([about]);
  await eventually(() =>
    expect(events('product_shared')).toMatchObject([{ ...about, channel: 'pigeon' }]),
  );
});

describe('the cart button', () => {
  test.each([
    ['Notify Me', { stock: 0, wish: true }, aCustomer()],
    ['Move to Cart', { stock: 3, wish: true }, aCustomer()],
    ['Add to Cart', { stock: 3, wish: true }, undefined],
  ])('reads "%s" for %j', async (label, size, signedInAs) => {
    await openHeld({ a: size }, {}, { signedInAs });
    expect(screen.getByTestId('productModalGetButtonText')).toHaveTextContent(label);
  });

  test.each([
    [{ stock: 0 }, { name: 'WaitList', params: { sizelessSku: 'K', routeKey: 'WaitList' } }],
    [{ stock: 20, quantity: 5 }, { name: 'QuantityError' }],
  ])('leads elsewhere for %j', async (size, route) => {
    const { opened } = await openHeld({ a: size });
    fireEvent.press(cartButton());
    expect(opened).toMatchObject([route]);
    expect(events('request_similar')).toEqual([]);
  });

  test('opens a wait list of its own inside a live show', async () => {
    const params = { productId: 'a', sizelessSku: 'K', liveId: 'show' };
    const { opened } = await openHeld({ a: { stock: 0 } }, {}, { params });
    fireEvent.press(cartButton());
    expect(opened).toEqual([
      expect.objectContaining({ params: { sizelessSku: 'K', routeKey: 'showWaitList' } }),
    ]);
  });

  test('offers a size of unknown stock, which its chip calls sold out', async () => {
    await openHeld({ a: {} });
    screen.getByRole('radio', { name: /^a, Sold out/i });
    screen.getByRole('button', { name: 'Add to Cart' });
  });

  test("keeps the opener's source as it came for a guest", async () => {
    const source = [{ sourceType: 'post', sourceId: 'P' }];
    const { store } = await openHeld(
      { a: { stock: 3 } },
      {},
      { signedInAs: undefined, params: { productId: 'a', sizelessSku: 'K', source } },
    );
    fireEvent.press(cartButton());
    const lines = JSON.stringify(store.getState()[guestProducts.mountPoint]);
    expect(lines).toContain(JSON.stringify(source));
  });

  test('moves the size of the tap, though another is chosen and the page closes', async () => {
    const { service, unmount } = await openHeld({
      a: { stock: 3, wish: true, quantity: 1 },
      b: { stock: 3, wish: true, quantity: 1 },
    });
    fireEvent.press(cartButton());
    fireEvent.press(cartButton());
    choose('b');
    unmount();
    const moves = () => service.requests.filter(({ method }) => method !== 'GET');
    await eventually(() => expect(moves()).toMatchObject([{ body: { productItemId: 'a' } }]));
    expect(events('product_list_switched')).toHaveLength(1);
  });

  test('does not say "Moved" while the move waits for an answer', async () => {
    const { store } = await openHeld({ a: { stock: 9, wish: true, quantity: 7 } });
    fireEvent.press(cartButton());
    await eventually(() =>
      expect(modal.selectors.selectRequest(store.getState())).toMatchObject({
        routeName: 'NotEnoughQuantity',
      }),
    );
    expect(screen.getByTestId('productModalGetButtonText')).toHaveTextContent('Move to Cart');
  });
});

test('what relates to the product loads after the first drag, and its cards open afresh', async () => {
  const { service } = await openPage();
  act(() => navigator.setParams({ liveId: 'show', context: 'live' }));
  await screen.findByText('#Nuvary');
  dragTo(0);
  expect(screen.queryByTestId('Brand')).toBeNull();
  dragTo(30);
  await screen.findByText('There are no more reviews of this product.');
  await screen.findByText('Similar brands');

  fireEvent.press(await screen.findByLabelText(/^Tilda Wrap Dress/));
  expect(params()).toEqual({
    productId: expect.stringContaining('tilda-wrap-dress-green-'),
    sizelessSku: 'tilda-wrap-dress-green',
    source: [{ sourceType: 'product', sourceId: NOOR.productId }],
  });
  await screen.findByText('#Ostrelle');
  expect(service.requestsTo('GET /api/item/:id/related')[0]?.query).toEqual({ limit: '10' });
});

test('the reviews that a deck under the page has loaded stay whole', async () => {
  const { store } = await openPage({
    before: ({ service: { world } }) => {
      const item = world.shop.products.find(({ _id }) => _id === NOOR.productId);
      world.looks = Array.from({ length: 25 }, (_, index) => aPost({ _id: `look${index}`, item }));
    },
  });
  const { creators, selectors } = relatedPosts;
  const countHeld = () => selectors.selectItemsLength(store.getState(), NOOR.productId);
  for (const page of [1, 2]) {
    const data = { productId: NOOR.productId, limit: 10, page };
    act(() => void store.dispatch(creators.fetchMore({ data })));
    await eventually(() => expect(countHeld()).toBe(10 * page));
  }
  dragTo(30);
  await screen.findByText('Similar brands');
  expect(selectors.selectItemLoading(store.getState(), NOOR.productId)).toBe(false);
  expect(countHeld()).toBe(20);
});

test('without related lists there is an invitation to review, and an inert card without a brand', async () => {
  const { service, opened } = await openHeld({ a: { stock: 1 } });
  service.answer('GET /api/item/:id/related', { status: 404 });
  service.answer('GET /api/content/similar-to-item/:id/v1', { data: [] });
  dragTo(30);
  await screen.findByText('Be the first to review this product');
  const { scrollTo } = screen.UNSAFE_getAllByType(ScrollView)[0]?.instance ?? {};
  fireEvent.press(screen.getAllByText('Add to Cart').at(-1) ?? screen.root);
  expect(scrollTo).toHaveBeenCalledWith({ y: 0, animated: true });
  await eventually(() => expect(screen.queryByText('Similar products')).toBeNull());
  fireEvent.press(screen.getByText('Follow'));
  fireEvent.press(screen.getByTestId('Brand'));
  screen.getByText('0 followers');
  expect(opened).toEqual([]);
  expect(screen.queryByText('Following')).toBeNull();
});
