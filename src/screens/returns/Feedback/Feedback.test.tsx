import '~/test/checkoutMocks';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { goBack, navigate } from '@/routes/service';
import { credentials } from '@/state/account/credentials';
import { closetItem } from '@/state/orders/closetItem';
import { feedback } from '@/state/returns/feedback';
import { COLORS } from '@/theme/colors';
import { showOrder } from '~/service/world/orders/showOrder';
import { currentRoute, go, reaches } from '~/test/navigation';
import { DRESS, FETCH_ORDER, ORDER, openBox, SEND_FEEDBACK, SHIRT, TOTE } from '~/test/openBox';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

type App = Awaited<ReturnType<typeof openBox>>;

const moves = ({ store }: App, id: string) =>
  eventually(() => expect(feedback.selectors.selectActiveClosetId(store.getState())).toBe(id));

test('a rated return and the undecided rest are sent in one request', async () => {
  const app = await openBox();
  go('Feedback', ORDER);
  await screen.findByText(`Order ${app.box.number}`);
  screen.getByText('$0.00');
  screen.getByText('Keeping: 0   Returning: 0');

  await pressWhenReady('Return it');
  const rate = (name: string, row: number) =>
    fireEvent.press(screen.getAllByRole('radio', { name })[row] ?? screen.root);
  await screen.findByText('Do you like it?');
  rate('Like it', 0);
  rate("It's OK", 1);
  rate('Low', 0);
  expect(app.stored()).toEqual({});
  await pressWhenReady('Submit');
  await moves(app, SHIRT);
  screen.getByText('Keeping: 0   Returning: 1');

  await pressWhenReady('checkout');
  await screen.findByText('1 Returning');
  expect(app.bodiesOf(SEND_FEEDBACK)).toEqual([
    {
      orderId: 'o1',
      items: [
        { id: DRESS, style: 2, quality: 1, price: 0, comment: '', keptQuantity: 0 },
        { id: SHIRT, comment: '', keptQuantity: 2 },
        { id: TOTE, comment: '', keptQuantity: 1 },
      ],
    },
  ]);
});

test('"checkout" while the sheet is still closing sends the return', async () => {
  const app = await openBox();
  go('Feedback', ORDER);
  await pressWhenReady('Return it');
  const submit = await screen.findByText('Submit');
  act(() => {
    fireEvent.press(submit);
    navigate('Summary', ORDER);
  });
  await eventually(() => expect(app.bodiesOf(SEND_FEEDBACK)).toHaveLength(1));
  expect(app.bodiesOf(SEND_FEEDBACK)[0]).toHaveProperty('items.0.keptQuantity', 0);
});

test('going back stores a decision too; it can be changed; the last one opens the summary', async () => {
  const app = await openBox();
  app.decide({ [SHIRT]: 2, [TOTE]: 0 });
  go('Feedback', ORDER);
  await pressWhenReady(/Poplin.*Keep it/);
  await pressWhenReady('Change decision');
  screen.getByText('Keeping: 0   Returning: 1');

  await pressWhenReady('Keep it');
  fireEvent.changeText(await screen.findByLabelText('Comment'), 'Crisp');
  act(goBack);
  await moves(app, TOTE);
  expect(app.stored()[SHIRT]).toMatchObject({ returned: false, keptQuantity: 2, comment: 'Crisp' });
  expect(currentRoute()).toBe('Feedback');

  await pressWhenReady(/Tilda/);
  await pressWhenReady('Keep it');
  await pressWhenReady('Submit');
  await reaches('Summary');
});

test('after a link, the first item shows once its order is there, however misshapen', async () => {
  const app = await openBox({ isLoaded: false });
  const record = showOrder(app.service.world, app.box);
  const [dress, ...others] = record.items ?? [];
  const items = [{ ...dress, quantity: undefined, brand: { name: 'x' } }, ...others];
  app.service.answer(FETCH_ORDER, { ...record, items });
  go('Feedback', ORDER);

  await pressWhenReady('Keep it');
  await pressWhenReady('Submit');
  await moves(app, SHIRT);
  expect(app.stored()[DRESS]).toMatchObject({ returned: false, keptQuantity: 1 });
});

test('a sign-out that takes the sheet away stores nothing for the next account', async () => {
  const app = await openBox();
  go('Feedback', ORDER);
  await pressWhenReady('Keep it');
  await screen.findByText('Submit');
  act(() => void app.store.dispatch(credentials.creators.clear()));
  go('Feed');
  await eventually(() =>
    expect(screen.queryByText('Submit', { includeHiddenElements: true })).toBeNull(),
  );
  expect(app.stored()).toEqual({});
});

test('a sheet that closes late does not open its summary over another box', async () => {
  const app = await openBox();
  app.decide({ [DRESS]: 1, [SHIRT]: 2 });
  go('Feedback', ORDER);
  await pressWhenReady(/Market Tote/);
  await pressWhenReady('Keep it');
  const submit = await screen.findByText('Submit');
  act(() => {
    fireEvent.press(submit);
    navigate('Feedback', { orderId: 'o2' });
  });
  await eventually(() =>
    expect(screen.queryByText('Submit', { includeHiddenElements: true })).toBeNull(),
  );
  expect(currentRoute()).toBe('Feedback');
  expect(app.bodiesOf(SEND_FEEDBACK)).toEqual([]);
});

test('an item counts as liked from a rounded half on', async () => {
  const { store } = await openBox();
  go('Feedback', ORDER);
  for (const [likesPercentage, text, color] of [
    [49.4, '49%', COLORS.red],
    [49.5, '50%', COLORS.lightGreen],
  ] as const) {
    act(
      () =>
        void store.dispatch(
          closetItem.creators.updateData({ [DRESS]: { count: 10, likesPercentage } }),
        ),
    );
    expect(await screen.findByText(text)).toHaveStyle({ color });
  }
});
