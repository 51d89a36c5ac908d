/*
 * Runs server answers through `normalize` with the real schemas and compares both the remaining
 * result and the records filed away. The table covers one answer for each case, from nested
 * products to rows of mixed types. The last test follows an order further, from its schema into
 * the selectors of the `order` slice.
 */
import { type Layout, normalize } from '../kit/normalize';
import { order } from '../orders/order';
import {
  authUserSchema,
  closetItemOrderSchema,
  closetItemSchema,
  guestClosetItemSchema,
  orderSchema,
  postSchema,
  productSchema,
  productSizelessSchema,
  shopSliderSchema,
  userSchema,
} from './schemas';

/**
 * A flat product with fields of both halves: `size` and `rrp` belong to the size, `color` and
 * `other` to the product, and `sizelessSku` ends up in both as the link.
 */
const dress = {
  _id: 'dress-s',
  size: 'S',
  rrp: 40,
  sizelessSku: 'dress',
  color: 'Red',
  other: 'x',
};

/**
 * `result` is the answer with ids where records were; `entities` holds the records by kind, then
 * by id.
 */
type Case = { answer: unknown; layout: Layout; result: unknown; entities: object };

/**
 * In the first case ann comes as author and again as voter, and her two records merge into one
 * with `followers`. The field `unknown` is on neither list of product fields, so it vanishes. For
 * the order's items, a null `productItemId` falls back to `itemId`, giving size "s", while the
 * second item has "m" of its own. That id is written after the picked fields, or the line's id "1"
 * would replace it. The row of type "constructor" shows that names inherited by all objects don't
 * count as known types.
 */
const cases: Record<string, Case> = {
  'a post gives its product, its author and its voters away': {
    answer: {
      _id: 'p',
      item: { ...dress, unknown: 1 },
      user: { _id: 'ann', username: 'ann' },
      votedUsersSamples: [{ _id: 'bea' }, { _id: 'ann', followers: 3 }],
    },
    layout: postSchema,
    result: 'p',
    entities: {
      post: {
        p: {
          _id: 'p',
          item: 'dress-s',
          sizelessSku: 'dress',
          user: 'ann',
          votedUsersSamples: ['bea', 'ann'],
        },
      },
      productSize: { 'dress-s': { _id: 'dress-s', size: 'S', rrp: 40, sizelessSku: 'dress' } },
      productSizeless: { dress: { sizelessSku: 'dress', color: 'Red', other: 'x' } },
      user: { ann: { _id: 'ann', username: 'ann', followers: 3 }, bea: { _id: 'bea' } },
    },
  },
  'a list leaves out what nothing could find again, and keeps ids as they are': {
    answer: { data: [null, { username: 'nobody' }, 'ann', { _id: 7 }] },
    layout: { data: [userSchema] },
    result: { data: ['ann', 7] },
    entities: { user: { 7: { _id: 7 } } },
  },
  'what should be a list and is none counts as missing': {
    answer: { data: { _id: 'ann' }, isLast: true },
    layout: { data: [userSchema] },
    result: { isLast: true },
    entities: {},
  },
  'a post without a product keeps what names it': {
    answer: { data: [{ id: 'p', sizelessSku: 'dress' }] },
    layout: { data: [postSchema] },
    result: { data: ['p'] },
    entities: { post: { p: { id: 'p', sizelessSku: 'dress' } } },
  },
  'sizes take the key of their product unless they have their own': {
    answer: { sizelessSku: 'dress', sizes: [{ id: 's' }, { id: 'm', sizelessSku: 'other' }] },
    layout: productSizelessSchema,
    result: 'dress',
    entities: {
      productSizeless: { dress: { sizelessSku: 'dress', sizes: ['s', 'm'] } },
      productSize: {
        s: { id: 's', sizelessSku: 'dress' },
        m: { id: 'm', sizelessSku: 'other' },
      },
    },
  },
  'a flat product becomes a size and its product': {
    answer: dress,
    layout: productSchema,
    result: 'dress-s',
    entities: {
      productSize: { 'dress-s': { _id: 'dress-s', size: 'S', rrp: 40, sizelessSku: 'dress' } },
      productSizeless: {
        dress: { item: 'dress-s', sizelessSku: 'dress', color: 'Red', other: 'x' },
      },
    },
  },
  'a line of the cart is known by its size': {
    answer: { item: { id: 's', sizelessSku: 'dress', price: 5 }, quantity: 2 },
    layout: closetItemSchema,
    result: 's',
    entities: {
      closetItem: { s: { item: 's', sizelessSku: 'dress', quantity: 2 } },
      productSize: { s: { id: 's', sizelessSku: 'dress', price: 5 } },
      productSizeless: { dress: { sizelessSku: 'dress' } },
    },
  },
  "an order's item names its size by whichever id it has": {
    answer: [
      { id: '1', itemId: 's', productItemId: null, maxItemQuantity: 3, sizelessSku: 'dress' },
      { itemId: '2', productItemId: 'm', sizelessSku: 'dress', size: 'M' },
    ],
    layout: [closetItemOrderSchema],
    result: ['1', '2'],
    entities: {
      closetItem: {
        1: {
          id: '1',
          itemId: 's',
          productItemId: null,
          maxItemQuantity: 3,
          productId: 's',
          sizelessSku: 'dress',
        },
        2: { itemId: '2', productItemId: 'm', size: 'M', productId: 'm', sizelessSku: 'dress' },
      },
      productSize: {
        s: { id: 's', maxQuantity: 3, sizelessSku: 'dress' },
        m: { id: 'm', size: 'M', sizelessSku: 'dress' },
      },
      productSizeless: { dress: { sizelessSku: 'dress' } },
    },
  },
  "a guest's cart line is known by its own id": {
    answer: { closetItemId: 'line', item: { id: 's', sizelessSku: 'dress' } },
    layout: guestClosetItemSchema,
    result: 'line',
    entities: {
      guestClosetItem: { line: { closetItemId: 'line', item: 's' } },
      productSize: { s: { id: 's', sizelessSku: 'dress' } },
      productSizeless: { dress: { item: 's', sizelessSku: 'dress' } },
    },
  },
  'there is one signed-in customer': {
    answer: { user: { _id: 'ann', email: 'ann@shop.test' } },
    layout: { user: authUserSchema },
    result: { user: 'user' },
    entities: { authUser: { user: { _id: 'ann', email: 'ann@shop.test' } } },
  },
  'rows of the shop are told apart by type, and unknown ones left alone': {
    answer: {
      data: [
        { type: 'review', label: 'New', data: [{ _id: 'p' }] },
        { type: 'constructor', data: [{ _id: 'q' }] },
      ],
    },
    layout: { data: [shopSliderSchema] },
    result: {
      data: [
        { id: { type: 'review', label: 'New', data: ['p'] }, schema: 'review' },
        { type: 'constructor', data: [{ _id: 'q' }] },
      ],
    },
    entities: { post: { p: { _id: 'p' } } },
  },
};

test.each(Object.entries(cases))('%s', (_, { answer, layout, result, entities }) => {
  // The whole of `entities` is compared, so a stray record or field fails the case as well, unless
  // its value is undefined.
  expect(normalize(answer, layout)).toEqual({ result, entities });
});

test('an order knows what was kept and returned; an undecided item is neither', () => {
  // Each item is one outcome. Null counts as 0 kept, so 1 > 0 sends it back; a missing
  // `keptQuantity` skips the item in both lists; 2 bought and 1 kept puts it in both.
  const items = [
    { id: 'kept', itemId: 'a', quantity: 1, keptQuantity: 1 },
    { id: 'returned', itemId: 'b', quantity: 1, keptQuantity: null },
    { id: 'undecided', itemId: 'c', quantity: 1 },
    { id: 'both', itemId: 'd', quantity: 2, keptQuantity: 1 },
  ];
  const { entities } = normalize({ _id: 'o', items }, orderSchema);
  // Only the four lists matter here; other fields of the stored order are ignored.
  expect(entities.order?.o).toMatchObject({
    items: ['kept', 'returned', 'undecided', 'both'],
    keptItems: ['kept', 'both'],
    returnedItems: ['returned', 'both'],
    products: ['a', 'b', 'c', 'd'],
  });

  // The normalized orders are put by hand where the slice's selectors look for them, without a
  // store or a request.
  const state = { '@api/order': { data: entities.order } };
  const { selectNextItemIdById, selectKeepsAllItems } = order.selectors;
  // After "kept" comes "returned", after the last item nothing, and an id that the order doesn't
  // have leads to its first item.
  expect(['kept', 'both', 'x'].map(id => selectNextItemIdById(state, 'o', id))).toEqual([
    'returned',
    undefined,
    'kept',
  ]);
  // Order "o" doesn't keep everything, as "returned" and one unit of "both" go back. An unknown
  // order gives true, so true alone doesn't show that the order has loaded.
  expect(['o', 'unknown'].map(id => selectKeepsAllItems(state, id))).toEqual([false, true]);
});
