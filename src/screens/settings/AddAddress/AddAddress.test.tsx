/*
 * Drives the address form and the address list in the running app, and checks what is sent to the
 * profile. AddAddress without an index adds an address, and with shippingAddressIndex it edits
 * that entry. Saving or removing an address sends the whole list of residences, so the expected
 * bodies name the untouched addresses too. City and state come from a lookup of the ZIP code, and
 * the save stays blocked until they belong to the code on screen. The settings mocks stay the
 * first import, so that they are set up before the other modules load.
 */
import '~/test/settingsMocks';
import { act, screen } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { updateMe } from '@/state/account/updateMe';
import { answerAlert } from '~/test/alerts';
import { events } from '~/test/events';
import { hold } from '~/test/hold';
import { currentRoute, go, goBack, reaches } from '~/test/navigation';
import { openSettings, REFUSED, SAVE_PROFILE, saveButton } from '~/test/openSettings';
import { pressWhenReady, type } from '~/test/press';
import { eventually } from '~/test/startApp';

const place = { city: 'Austin', state: 'TX', postalCode: '73301' };
const home = {
  name: 'Ann',
  surname: 'Lee',
  area: '1 Elm St',
  ...place,
  shipping: true,
  billing: true,
};
const work = { ...home, area: '2 Oak St', shipping: false, billing: false };

const open = async (customer: Parameters<typeof openSettings>[0]) => {
  // The whole name sits in one field by default, and the form splits it: home expects Ann and Lee
  // apart. A test's own fields come last and win.
  const app = await openSettings({ name: 'Ann Lee', surname: '', ...customer });
  app.service.answer('GET /api/city/73301', { address: { city: 'Austin', state: 'TX' } });
  return app;
};

const fillIn = async (area: string) => {
  type('AddAddressFormAddress', area);
  type('AddAddressFormZip', '73301');
  // City and state are never typed. Their arrival shows that the lookup has been answered.
  await screen.findByDisplayValue('TX');
};

test('a second address takes the default that is ticked, after two refusals', async () => {
  const { service, saved } = await open({ residences: [home], phoneNumber: '+15125550142' });
  go('Shipping');
  await pressWhenReady('Add address');
  // Opening the form must not complain about fields that nobody has touched yet.
  expect(screen.queryByText(/is required/)).toBeNull();
  await fillIn('2 Oak St');
  // With the blank that keyboards put behind a word.
  type('AddAddressFormAddress2', '4B ');
  await pressWhenReady('Default shipping address', 'checkbox');
  service.answer(SAVE_PROFILE, { ...REFUSED, times: 2 });
  // Two presses are refused and the third succeeds, which shows that the form keeps its entries
  // and can be sent again.
  for (let presses = 0; presses < 3; presses++) {
    await pressWhenReady('Save');
  }
  await reaches('Shipping');
  // The third attempt carries the result: the shipping default has moved from home to the new
  // address, billing has stayed, and '4B ' has lost its blank.
  expect(saved()[2]).toEqual({
    residences: [
      { ...home, shipping: false },
      { ...work, street: '4B', shipping: true },
    ],
  });
  await screen.findByText(/2 Oak St/);
});

test('a first address is both defaults, and leads back to where it was asked for', async () => {
  const { saved } = await open({});
  go('AddAddress', { context: 'schedule pickup' });
  // The only address has to be the default for both uses, so there is nothing to choose.
  expect(screen.queryByRole('checkbox')).toBeNull();
  await fillIn('1 Elm St');
  // This second line blocks the save, and clearing it lifts the block. The saved address then has
  // no street at all.
  type('AddAddressFormAddress2', '12-A');
  expect(saveButton()).toBeDisabled();
  type('AddAddressFormAddress2', '');
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(saved()).toEqual([{ residences: [home] }]);
  expect(events('add_shipping_address_success')).toEqual([{ context: 'schedule pickup' }]);
});

// The surname may sit in its own field or at the end of the name. An address's own name wins over
// the customer's, so Eva is not shown, but a missing surname is taken from the customer.
test.each([
  ['a new address', { name: 'Ann', surname: 'Lee' }, undefined],
  ['a new address', { name: 'Ann Lee', surname: null }, undefined],
  ['an address with a whole name', { name: 'Eva', surname: 'Lee' }, { name: 'Ann Lee' }],
  ['an address without a surname', { name: 'Eva', surname: 'Lee' }, { name: 'Ann' }],
])('%s starts with the surname once', async (_, customer, names) => {
  await open({ ...customer, residences: names && [{ ...place, ...names }] });
  go('AddAddress', names && { shippingAddressIndex: 0 });
  const valueIn = (id: string) => screen.getByTestId(id).props.value;
  expect(valueIn('AddAddressFormFirstName')).toBe('Ann');
  expect(valueIn('AddAddressFormLastName')).toBe('Lee');
});

test('a new ZIP code is saved only with its own city', async () => {
  const app = await open({ residences: [home] });
  go('AddAddress', { shippingAddressIndex: 0 });
  // Keeps the answer back, so that the form can be seen with the new code beside the old city,
  // Austin. Saving then would store a mismatched address.
  const answer = hold(app, 'GET /api/city/10001');
  type('AddAddressFormZip', '10001');
  expect(saveButton()).toBeDisabled();
  await eventually(() => expect(app.service.requestsTo('GET /api/city/10001')).toHaveLength(1));
  answer({ address: { city: 'New York', state: 'NY' } });
  await pressWhenReady('Save');
  await reaches('Feed');
  const moved = { ...home, city: 'New York', state: 'NY', postalCode: '10001' };
  expect(app.saved()).toEqual([{ residences: [moved] }]);
});

test('an unknown ZIP code blocks the save; the only address keeps its defaults', async () => {
  await open({ residences: [{ ...home, street: '' }] });
  go('AddAddress', { shippingAddressIndex: 0 });
  expect(screen.queryByText('Remove this address')).toBeNull();
  expect(screen.getAllByRole('checkbox', { checked: true, disabled: true })).toHaveLength(2);
  type('AddAddressFormFirstName', 'Annie');
  // Shows first that an edit alone makes the form ready, even with an empty street, so the block
  // further down is due to the ZIP code.
  expect(saveButton()).toBeEnabled();
  type('AddAddressFormZip', '00000');
  await screen.findByText('Please enter a valid zip code');
  expect(saveButton()).toBeDisabled();
});

test('without a connection a ZIP code is not called invalid, and its city comes once there is one', async () => {
  const { service } = await open({ residences: [home] });
  go('AddAddress', { shippingAddressIndex: 0 });
  service.answer('GET /api/city/10001', { connection: 'lost' });
  type('AddAddressFormZip', '10001');
  await screen.findByText('No internet connection');
  expect(saveButton()).toBeDisabled();
  service.answer('GET /api/city/10001', { address: { city: 'New York', state: 'NY' } });
  // Nothing is typed again: the form repeats the lookup on its own. The longer timeout leaves room
  // for the wait before it.
  await screen.findByDisplayValue('New York', {}, { timeout: 5000 });
  expect(screen.queryByText('No internet connection')).toBeNull();
  expect(saveButton()).toBeEnabled();
});

test('only its own removal leads to the list, which takes the place of the form', async () => {
  const { store, saved, user } = await open({ residences: [home, work] });
  go('AddAddress', { shippingAddressIndex: 0 });
  // Another profile update succeeds while the form is open. It runs through the same updateMe
  // state, and the form must not take it for its own.
  act(() => void store.dispatch(updateMe.creators.fetch({ data: { bioDescription: 'Hi' } })));
  await eventually(() => expect(user().bioDescription).toBe('Hi'));
  expect(currentRoute()).toBe('AddAddress');

  await pressWhenReady('Remove this address');
  await answerAlert('Delete');
  await reaches('Shipping');
  // The first save was the bio, so the removal is the second. The remaining address goes out as it
  // was, without new defaults.
  expect(saved()[1]).toEqual({ residences: [work] });
  // One step back lands on Feed, not on the form of an address that no longer exists.
  goBack();
  expect(navigator.getCurrentRoute()?.name).toBe('Feed');
});

describe('when the list changes under the form', () => {
  const openWork = async () => {
    const app = await open({ residences: [home, work] });
    go('AddAddress', { shippingAddressIndex: 1 });
    return {
      ...app,
      /** From another device. */
      change: async (residences: (typeof home)[]) => {
        // Alters the account on the service first, then fetches it, and waits until the store has
        // the new list while the form stays open.
        app.account.user.residences = residences;
        act(() => void app.store.dispatch(auth.creators.fetch()));
        await eventually(() => expect(app.user().residences).toEqual(residences));
      },
    };
  };
  const cabin = { ...work, area: '9 Fir St' };

  test('an edit stays with its address, which has become the default', async () => {
    const { change, saved } = await openWork();
    // The edited address moves from index 1 to 0 and gains the shipping flag. Saving by index
    // would overwrite the cabin, and saving the form's old flags would lose the default.
    await change([{ ...work, shipping: true }, cabin]);
    type('AddAddressFormAddress', '3 Oak St');
    await pressWhenReady('Save');
    await reaches('Feed');
    expect(saved()).toEqual([
      { residences: [{ ...work, area: '3 Oak St', shipping: true }, cabin] },
    ]);
  });

  test('so does a removal', async () => {
    const { change, saved } = await openWork();
    await change([work, cabin]);
    await pressWhenReady('Remove this address');
    await answerAlert('Delete');
    await reaches('Shipping');
    // Index 1 now holds the cabin, which must survive: the address is found by what it is, not by
    // where it was.
    expect(saved()).toEqual([{ residences: [cabin] }]);
  });

  test('an address that is gone is no reason to remove another', async () => {
    const { change, saved } = await openWork();
    // The address is gone and the cabin has its old place. The removal sends nothing, yet still
    // leads to the list.
    await change([home, cabin]);
    await pressWhenReady('Remove this address');
    await answerAlert('Delete');
    await reaches('Shipping');
    expect(saved()).toEqual([]);
  });

  test('an address that was saved without an answer is not added again', async () => {
    const { change, saved } = await openWork();
    const moved = { ...work, area: '3 Oak St' };
    type('AddAddressFormAddress', moved.area);
    // The list already holds the address as edited, while the form still started from the old one.
    // Saving must settle on that entry, not append a third.
    await change([home, moved]);
    await pressWhenReady('Save');
    await reaches('Feed');
    expect(saved()).toEqual([{ residences: [home, moved] }]);
  });
});

test('an edit that ends after the customer has left closes nothing else', async () => {
  const app = await open({ residences: [home, work] });
  const { user, refetched, service } = app;
  // The form is opened from the list, so that a page lies beneath it which a late close could
  // wrongly take away.
  go('Shipping');
  await refetched();
  await pressWhenReady(/2 Oak St/);
  type('AddAddressFormAddress', '3 Oak St');
  const release = hold(app, SAVE_PROFILE);
  await pressWhenReady('Save');
  // Leaving before the request is out would not test the case: the save has to be under way when
  // the form closes.
  await eventually(() => expect(service.requestsTo(SAVE_PROFILE)).toHaveLength(1));
  goBack();
  release();
  // The edit still reaches the store after the form has gone, and the list stays in front.
  await eventually(() => expect(user().residences).toEqual([home, { ...work, area: '3 Oak St' }]));
  expect(currentRoute()).toBe('Shipping');
});
