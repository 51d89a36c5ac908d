import type { Action } from '../kit';
import { closetBadge } from './closetBadge';
import { guestProducts } from './guestProducts';
import { addToCart, removeFromCart, updateProduct } from './requests';

const { add, remove } = guestProducts.creators;
const request = ({ types }: { types: { FETCH: string } }, data: object) => ({
  type: types.FETCH,
  payload: { data },
});

const first = request(addToCart, { productId: 'coat-m' });
const second = request(updateProduct, { productId: 'coat-m', quantity: 2 });
const guestAdd = add({ productId: 'coat', quantity: 1 });

test.each<[string, Action[], string[]]>([
  ['each further unit counts', [first, second, guestAdd], ['coat-m-1', 'coat-m-2', 'coat-1']],
  ['the same quantity again does not', [first, first], ['coat-m-1']],
  ['nor does a chosen quantity', [add({ productId: 'coat', quantity: 3, noBadge: true })], []],
  [
    'a removal takes the last entry of a size whose id has hyphens',
    [first, second, guestAdd, request(removeFromCart, { productId: 'coat-m' })],
    ['coat-m-1', 'coat-1'],
  ],
  [
    'and none of a size whose id only begins alike',
    [guestAdd, first, remove({ productId: 'coat' }), remove({ productId: 'coat' })],
    ['coat-m-1'],
  ],
  ['a look at the cart ends the count', [first, closetBadge.creators.reset()], []],
])('%s', (_, actions, products) => {
  const { reducer } = closetBadge;
  expect(actions.reduce(reducer, reducer.initialState)).toEqual({ products });
});
