/*
 * Adds two products in quick succession and follows the picture and the badge on a fake clock,
 * from the first add to the reset.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { closetBadge } from '@/state/closet/closetBadge';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';
import type { Action } from '@/state/kit';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { startApp } from '~/test/startApp';
import { useCartBadge } from './cartBadge';
import { FlyToCartImage } from './FlyToCartImage';

afterEach(() => jest.useRealTimers());

const Badge = () => <Text testID="count">{useCartBadge().count}</Text>;

test('the newest picture flies, and the badge counts once it has landed', async () => {
  const { store, wrapper } = await startApp();
  jest.useFakeTimers();
  render(
    <>
      <Badge />
      <FlyToCartImage />
    </>,
    { wrapper },
  );
  // With void the callback returns nothing, so act runs synchronously.
  const send = (action: Action) => act(() => void store.dispatch(action));
  const add = (productId: string) => send(guestProducts.creators.add({ productId, quantity: 1 }));
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  const flying = () => screen.UNSAFE_queryAllByType(RemoteImage)[0]?.props.url;
  const count = () => screen.getByTestId('count').props.children;
  // Neither has a blur hash to tell them apart.
  send(productSize.creators.updateData({ 'coat-m': { image: 'coat' }, hat: { image: 'hat' } }));

  add('coat-m');
  expect(flying()).toBe('coat');
  add('hat');
  expect(flying()).toBe('hat');
  // The clock hasn't moved since the adds, and the second add replaced the first one's timer, so
  // the count goes straight from 0 to 2 at 815 ms.
  wait(814);
  expect(count()).toBe(0);
  wait(1);
  expect(count()).toBe(2);
  // The flight's steps last 100, 300 and 380 ms, so by now it is over and the picture is gone.
  wait(1000);
  expect(flying()).toBeUndefined();

  send(closetBadge.creators.reset());
  expect([count(), flying()]).toEqual([0, undefined]);
});
