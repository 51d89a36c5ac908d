import '~/test/checkoutMocks';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { auth } from '@/state/account/auth';
import { dropOff } from '@/state/returns/dropOff';
import { modal } from '@/state/shell/modal';
import { addDays } from '@/utils/dates';
import { format } from '@/utils/dateTexts';
import { events } from '~/test/events';
import { hold } from '~/test/hold';
import { currentRoute, go, reaches } from '~/test/navigation';
import { DRESS, FETCH_ORDER, ORDER, openBox, SHIRT, stack, TOTE } from '~/test/openBox';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

const PICKUP = 'PUT /api/order/o1/pickup-auto';
const LOOKUP = 'GET /api/order/drop-off';
const DROP_OFF = 'PUT /api/order/o1/drop-off';
const DAY = 86_400_000;
const REFUSED = { status: 400, body: {}, times: 1 };

const OF_ANOTHER_BOX = 'o2-item-1';

/** The dress goes back, and the customer has chosen a way. */
const open = async (way: RegExp, tote = 1) => {
  const app = await openBox();
  app.decide({ [DRESS]: 0, [SHIRT]: 2, [TOTE]: tote, [OF_ANOTHER_BOX]: 0 });
  go('Summary', ORDER);
  await screen.findByText(/^[12] Returning/);
  await pressWhenReady('Confirm');
  await screen.findByText('$9 Pick up fee');
  await pressWhenReady(way);
  return app;
};
type App = Awaited<ReturnType<typeof open>>;

const isFinished = async (app: App) => {
  await eventually(() => expect(stack()?.slice(1)).toEqual(['Order']));
  expect(Object.keys(app.stored())).toEqual([OF_ANOTHER_BOX]);
  expect(events('checkout')).toMatchObject([{ returnedItemsCount: expect.any(Number) }]);
};

/** Whatever the service has answered so far has reached the app. */
const catchUp = ({ service }: App) =>
  act(() => fetch(`${service.url}api/v1/custom-box/active/box-summer`));

describe('a pickup', () => {
  test("is booked for tomorrow at the order's address, and two kept items bring the rating", async () => {
    const app = await open(/Schedule a pick up/);
    await pressWhenReady('Confirm pick up');
    await isFinished(app);
    await reaches('RateApp');
    const pickupDate = format(addDays(new Date(), 1), 'yyyy-MM-dd');
    expect(app.bodiesOf(PICKUP)).toEqual([
      { mobile: true, pickupAddress: app.box.shippingAddress, pickupDate, pickupTime: '9to6' },
    ]);
    expect(events('orders_page_tapped')).toMatchObject([{ context: 'schedule pickup' }]);
  });

  test('is booked for the day that was chosen, unless that has come while the form was open', async () => {
    const { store, bodiesOf } = await open(/Schedule a pick up/);
    const days = [0, 1, 2, 3, 4].map(count => format(addDays(new Date(), count), 'yyyy-MM-dd'));
    const { now } = Date;
    const clock = jest.spyOn(Date, 'now');
    const goTo = (day: number) => clock.mockImplementation(() => now() + day * DAY);
    const choose = async (dateString = '') => {
      await pressWhenReady(/^Day/);
      const request = modal.selectors.selectRequest(store.getState());
      act(() => {
        request?.routeName === 'DayPicker' && request.params?.onDayPress({ dateString });
        store.dispatch(modal.creators.close());
      });
    };
    await choose(days[2]);
    goTo(2);
    await pressWhenReady('Confirm pick up');
    await screen.findByText('Please enter a valid day');
    expect(bodiesOf(PICKUP)).toEqual([]);

    await choose(days[4]);
    goTo(3);
    await pressWhenReady('Confirm pick up');
    await eventually(() => expect(bodiesOf(PICKUP)).toMatchObject([{ pickupDate: days[4] }]));
    clock.mockRestore();
  });

  test('stays on its form through each failure, with the choices made', async () => {
    const app = await open(/Schedule a pick up/, 0);
    const { service, bodiesOf } = app;
    await pressWhenReady(/88 Harbor View Road/, 'radio');
    await pressWhenReady(/^Time/);
    await pressWhenReady('1:00 PM - 6:00 PM', 'radio');
    service.answer(PICKUP, { ...REFUSED, status: 409, body: 'Busy', times: 2 });
    service.answer(FETCH_ORDER, { ...REFUSED, times: 3 });
    for (const count of [1, 2, 3]) {
      await pressWhenReady('Confirm pick up');
      await eventually(() => expect(bodiesOf(PICKUP)).toHaveLength(count));
    }
    await screen.findByRole('button', { name: 'Confirm pick up', busy: false });
    expect(app.notice()).toMatchObject({ title: 'Something went wrong. Please try again.' });
    expect(currentRoute()).toBe('PickUp');
    expect(app.stored()[DRESS]).toBeDefined();
    expect(app.box.booking).toMatchObject({ time: '1to6', address: { city: 'Portland' } });
  });

  test('goes to an address that becomes the shipping address meanwhile', async () => {
    const app = await open(/Schedule a pick up/, 0);
    for (const address of app.account.user.residences ?? []) {
      address.shipping = !address.shipping;
    }
    act(() => void app.store.dispatch(auth.creators.fetch()));
    await screen.findByRole('radio', { name: /Portland/, checked: true });
    await pressWhenReady('Confirm pick up');
    await isFinished(app);
    await catchUp(app);
    expect(app.box.booking).toMatchObject({ address: { city: 'Portland' } });
    expect(currentRoute()).toBe('Order');
  });

  test('stays at the address that was tapped, wherever the list has it by then', async () => {
    const app = await open(/Schedule a pick up/, 0);
    const { user } = app.account;
    const [home, office] = user.residences ?? [];
    const change = async (residences: object[], shown: RegExp) => {
      user.residences = residences;
      act(() => void app.store.dispatch(auth.creators.fetch()));
      await screen.findByRole('radio', { name: shown });
    };
    const cabin = { area: '9 Fir St', city: 'Bend' };
    await change([{ ...home }, { ...office }, cabin], /Bend/);
    await pressWhenReady(/Bend/, 'radio');
    await change([cabin, { ...home }, { ...office, name: 'Anna' }], /Anna/);
    screen.getByRole('radio', { name: /Bend/, checked: true });
    await pressWhenReady('Confirm pick up');
    await isFinished(app);
    await catchUp(app);
    expect(app.box.booking).toMatchObject({ address: { city: 'Bend' } });
  });
});

describe('a drop-off', () => {
  const confirm = () => pressWhenReady('Confirm drop off location');
  const type = (zip: string) => fireEvent.changeText(screen.getByLabelText('ZIP Code'), zip);

  test('keeps its choice through a new order and each failure, then is booked', async () => {
    const app = await open(/Drop off/);
    const { service, bodiesOf } = app;
    await pressWhenReady(/Juniper Pharmacy/, 'radio');
    await pressWhenReady(/closest location/);
    await pressWhenReady('Sort by latest close time', 'radio');
    await eventually(() =>
      expect(screen.getAllByRole('radio', { name: /Latest drop off/ })[0]).toHaveTextContent(
        /Lockers/,
      ),
    );
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
    fireEvent.press(screen.getAllByRole('link')[0] ?? screen.root);
    expect(openURL).toHaveBeenCalledWith(expect.stringContaining('Station%20Square'));

    service.answer(DROP_OFF, { ...REFUSED, body: { message: 'Closed today' } });
    await confirm();
    await eventually(() => expect(app.notice()).toMatchObject({ title: 'Closed today' }));
    await eventually(() => expect(bodiesOf(FETCH_ORDER)).toHaveLength(1));
    service.answer(FETCH_ORDER, REFUSED);
    await confirm();
    await eventually(() => expect(bodiesOf(FETCH_ORDER)).toHaveLength(2));
    jest.clearAllMocks();
    await confirm();
    await isFinished(app);
    await catchUp(app);
    expect(currentRoute()).toBe('Order');
    expect(app.box.booking).toMatchObject({ place: { address: { name: 'Juniper Pharmacy' } } });
  });

  test('looks up only the last ZIP code, and nothing refills the list once that is cleared', async () => {
    const app = await open(/Drop off/);
    const { service, store } = app;
    const asked = () => service.requestsTo(LOOKUP).map(({ query }) => query['postalCode']);
    await pressWhenReady(/Juniper Pharmacy/, 'radio');
    const release = hold(app, LOOKUP);
    ['1', '10', '10001'].forEach(type);
    await eventually(() => expect(asked()).toEqual(['78701', '10001']));
    type('10002');
    type('');
    release();
    await catchUp(app);
    screen.getByText('No locations found');
    expect(screen.getByRole('button', { name: 'Confirm drop off location' })).toBeDisabled();

    const releaseOlder = hold(app, LOOKUP);
    type('10003');
    await eventually(() => expect(asked()).toEqual(['78701', '10001', '10003']));
    service.answer(LOOKUP, { data: [null, { locationId: 'bare', address: { name: {} } }] });
    type('10004');
    await screen.findByRole('radio');
    releaseOlder();
    await catchUp(app);
    expect(dropOff.selectors.selectOptions(store.getState())).toHaveLength(1);

    service.answer(LOOKUP, { status: 404, body: { code: 'ZIP', message: 'No such ZIP code' } });
    type('00000');
    await screen.findByText('No locations found');
  });
});
