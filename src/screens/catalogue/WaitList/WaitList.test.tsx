import { fireEvent, screen } from '@testing-library/react-native';
import { aCustomer } from '~/service/builders/aCustomer';
import { aProduct } from '~/service/builders/aProduct';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import WaitList from '.';

const SUBMIT = 'POST /api/customer/notification/wait-list/v1';

test('the sheet offers the sold-out sizes, ticks the awaited ones, and outlasts a refusal', async () => {
  const customer = aCustomer();
  const { service, store } = await openScreen(<WaitList />, {
    route: 'WaitList',
    params: { sizelessSku: 'K' },
    signedInAs: customer,
    before: ({ service: { world } }) => {
      const size = (_id: string, stock: number, quantity = 0) =>
        aProduct({ _id, size: _id, sizelessSku: 'K', stock, quantity });
      world.shop.products.push(size('S', 0), size('M', 4), size('L', 0), size('XL', 0, 1));
      const account = world.accounts.find(customer.email);
      if (account) {
        world.shop.waitList(account).set('K', ['L']);
      }
    },
  });
  const button = () => screen.getByRole('button', { name: 'Notify me' });
  const notice = () => noticeOf(store)?.title;

  const awaited = await screen.findByRole('checkbox', { name: 'L', checked: true });
  expect(screen.getAllByRole('checkbox').map(({ props }) => props['accessibilityLabel'])).toEqual([
    'S',
    'L',
  ]);
  fireEvent.press(awaited);
  expect(button()).toBeDisabled();

  fireEvent.press(screen.getByText('L'));
  fireEvent.press(screen.getByText('S'));
  service.answer(SUBMIT, { status: 409, times: 1 });
  fireEvent.press(button());
  expect(button()).toBeDisabled();
  await eventually(() => expect(button()).toBeEnabled());
  expect(notice()).toBeUndefined();

  fireEvent.press(button());
  await eventually(() => expect(notice()).toBe('Product successfully added to Waitlist'));
  expect(service.requestsTo(SUBMIT)[1]?.body).toEqual({
    sizelessSku: 'K',
    sizes: [{ itemId: 'L' }, { itemId: 'S' }],
  });
});
