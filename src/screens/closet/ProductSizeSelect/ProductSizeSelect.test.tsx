import { fireEvent, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import type { RouteParams } from '@/routes/params';
import { closetBadge } from '@/state/closet/closetBadge';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import { modal } from '@/state/shell/modal';
import { CART_ITEM, REFUSED, readCart, type Sizes, shopper, stockShop } from '~/test/closet';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import ProductSizeSelect from '.';

jest.mock('@/platform/analytics/track');
beforeEach(() => jest.clearAllMocks());

const source = [{ sourceType: 'post', sourceId: 'p1' }];

const open = async (sizes: Sizes, params?: RouteParams<'ProductSizeSelect'>, isGuest = false) => {
  const app = await openScreen(<ProductSizeSelect />, {
    route: 'ProductSizeSelect',
    params: { sizelessSku: 'dress', source, ...params },
    signedInAs: isGuest ? undefined : shopper,
    before: started => {
      stockShop(started, sizes);
      if (!isGuest) {
        started.store.dispatch(closetCart.creators.fetch());
      }
    },
  });
  await screen.findByText(Object.keys(sizes)[0] ?? '');
  await eventually(() =>
    expect(closetCart.selectors.selectLoading(app.store.getState())).toBeFalsy(),
  );
  return app;
};

const tap = (size: string) => fireEvent.press(screen.getByText(size));

test('a first add shows at once, says where it came from, and is taken back when it fails', async () => {
  const onAddToCart = jest.fn();
  const app = await open({ s0: { inCart: 1 }, s1: {} }, { onAddToCart });
  app.service.answer(`POST ${CART_ITEM}`, REFUSED);
  tap('s1');
  expect(readCart(app)).toEqual(['s1×1', 's0×1']);
  expect(closetBadge.selectors.selectClosetBadge(app.store.getState())).toBe(1);
  expect(onAddToCart).toHaveBeenCalledTimes(1);
  expect(jest.mocked(track).mock.calls).toMatchObject([
    ['request_similar', { quantity: 1, itemId: 's1', authenticated: 'yes' }],
    ['request_similar_mobile', { quantity: 1 }],
  ]);
  await eventually(() => expect(readCart(app)).toEqual(['s0×1']));
  expect(app.service.bodiesOf(`POST ${CART_ITEM}`)).toEqual([
    { quantity: 1, productItemId: 's1', source },
  ]);
});

test.each<[string, Sizes, string | undefined, object]>([
  ['a full line', { B: { inCart: 5 } }, undefined, { limitError: true, limitQuantity: 5 }],
  ['the last piece', { B: { inCart: 2, stock: 2 } }, undefined, { limitError: false }],
  ['a wish above the stock', { B: { wished: 3, stock: 2 } }, undefined, { limitError: undefined }],
  [
    'a swap that adds up to too many',
    { A: { inCart: 2 }, B: { inCart: 1, maxQuantity: 2 } },
    'A',
    { limitError: true, limitQuantity: 2 },
  ],
])('%s is explained, and nothing changes', async (_, sizes, productId, params) => {
  const app = await open(sizes, { productId });
  const before = readCart(app);
  tap('B');
  expect(app.opened).toMatchObject([{ name: 'QuantityError', params }]);
  expect(readCart(app)).toEqual(before);
});

test("a swap sends no quantity, and a wished size's units don't add up", async () => {
  const app = await open(
    { x: { inCart: 1 }, A: { inCart: 2 }, B: { wished: 4 } },
    { productId: 'A' },
  );
  expect(screen.getByRole('button', { name: /^A/ })).toBeDisabled();
  tap('B');
  expect(readCart(app)).toEqual(['B×2', 'x×1']);
  await eventually(() =>
    expect(app.service.bodiesOf(`PUT ${CART_ITEM}`)).toEqual([
      { productItemId: 'A', newProductItemId: 'B' },
    ]),
  );
});

test('a wished size moves to the cart, after a question when it is over the limit', async () => {
  const app = await open({ many: { wished: 6 }, few: { wished: 2 } });
  tap('many');
  expect(modal.selectors.selectModalName(app.store.getState())).toBe('NotEnoughQuantity');
  screen.getByRole('button', { name: 'few, In Wishlist' });
  tap('few');
  expect(readCart(app)).toEqual(['few×2']);
  screen.getByRole('button', { name: 'few, In Cart' });
});

test('a sold-out size leads to the wait list, unless the caller only wants one picked', async () => {
  const app = await open({ S: { stock: 0 } });
  tap('S');
  expect(app.opened).toMatchObject([{ name: 'WaitList', params: { sizelessSku: 'dress' } }]);
  app.unmount();

  const [onSelect, onDismiss] = [jest.fn(), jest.fn()];
  const picker = await open({ S: { stock: 0 } }, { onSelect, onDismiss });
  tap('S');
  expect(onSelect).toHaveBeenCalledWith('S');
  picker.unmount();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test("a guest's add stays on the phone, with its source", async () => {
  const app = await open({ S: {} }, {}, true);
  tap('S');
  expect(guestProducts.selectors.selectItemsArray(app.store.getState())).toEqual([
    { productItemId: 'S', quantity: 1, source },
  ]);
  screen.getByRole('button', { name: 'S, In Cart' });
});
