import '~/test/settingsMocks';
import { act, screen } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { gates } from '@/state/shell/gates';
import { findRecord, link } from '~/service/world/social/follows';
import { answerAlert, shownAlert } from '~/test/alerts';
import { currentRoute, go, goBack, reaches } from '~/test/navigation';
import { openSettings, REFUSED, SAVE_PROFILE, saveButton } from '~/test/openSettings';
import { pressWhenReady, type } from '~/test/press';
import { eventually } from '~/test/startApp';

const openEditor = async (customer?: Parameters<typeof openSettings>[0]) => {
  const app = await openSettings({ name: 'Ann', ...customer });
  go('Profile');
  go('EditProfile');
  await app.refetched();
  return app;
};

const pickBirthday = async (date: Date) => {
  await pressWhenReady('Change date of birth');
  const { onChange } = Object(navigator.getCurrentRoute()?.params);
  act(() => onChange({ type: 'set' }, date));
  goBack();
};

test('a bio survives two refusals, and goes with both handles', async () => {
  const { service, saved } = await openEditor();
  expect(saveButton()).toBeDisabled();
  service.answer(SAVE_PROFILE, { ...REFUSED, times: 2 });
  type('EditProfileBio', 'Hello');
  for (let presses = 0; presses < 3; presses++) {
    await pressWhenReady('Save');
  }
  await reaches('Profile');
  const change = { bioDescription: 'Hello', social: { instagram: '', tikTok: '' } };
  expect(saved()).toEqual([change, change, change]);
});

test.each([
  ['EditProfileName', 'Annie', 'First name and last name are required'],
  ['EditProfileUsername', 'cleo ', 'This username is not available.'],
  ['EditProfileInstagram', 'a..b', 'This username is not valid.'],
])('%s refuses "%s"', async (field, text, message) => {
  await openEditor();
  type(field, text);
  await screen.findByText(message);
  expect(saveButton()).toBeDisabled();
});

test('a save that ends after the customer has left closes nothing else', async () => {
  const { user } = await openEditor();
  type('EditProfileName', 'Ann Lee');
  await pressWhenReady('Save');
  await act(async () => {});
  goBack();
  await eventually(() => expect(user().name).toBe('Ann Lee'));
  expect(currentRoute()).toBe('Profile');
});

test('a birthday is saved at once, together with a save that hangs', async () => {
  const { service, saved } = await openEditor();
  service.answer(SAVE_PROFILE, { connection: 'endless', status: 200, times: 1 });
  type('EditProfileBio', 'Hello');
  await pressWhenReady('Save');
  await eventually(() => expect(saved()).toHaveLength(1));
  const birthday = new Date(1994, 2, 7, 12);
  await pickBirthday(birthday);
  await screen.findByDisplayValue('07 Mar 1994');
  expect(saved()[1]).toEqual({ ...Object(saved()[0]), dateOfBirth: birthday.toISOString() });
  await screen.findByRole('button', { name: 'Save', busy: false });
});

test('what was typed and not saved stays when the record changes', async () => {
  const { saved } = await openEditor();
  type('EditProfileBio', 'Hello');
  type('EditProfileUsername', 'cleo');
  await screen.findByText('This username is not available.');
  await pickBirthday(new Date(1994, 2, 7, 12));
  await screen.findByDisplayValue('07 Mar 1994');
  expect(screen.getByDisplayValue('Hello')).toBeOnTheScreen();
  expect(screen.getByText('This username is not available.')).toBeOnTheScreen();
  expect(saveButton()).toBeDisabled();

  type('EditProfileUsername', 'cleo_and_ann');
  await pressWhenReady('Save');
  await reaches('Profile');
  expect(saved()[1]).toMatchObject({ bioDescription: 'Hello', username: 'cleo_and_ann' });
});

test('a gender is confirmed; leaving the sheet early closes nothing else', async () => {
  const { getNotice, account } = await openEditor({ gender: 'female' });
  await pressWhenReady(/^Man/, 'radio');
  await pressWhenReady('Yes');
  goBack();
  await eventually(() => expect(getNotice()).toBe('Gender setting successfully changed!'));
  expect(currentRoute()).toBe('EditProfile');
  expect(account.user.gender).toBe('male');
  await screen.findByRole('radio', { name: /^Man/, checked: true });
});

test("a refused change of the picture shows the server's text, and the next one works", async () => {
  const { service, getNotice, user } = await openEditor();
  service.answer('DELETE /api/user/picture', { ...REFUSED, times: 1 });
  await pressWhenReady('Change profile photo');
  await answerAlert('Delete');
  await eventually(() => expect(getNotice()).toBe('Not today'));
  await pressWhenReady('Change profile photo');
  await answerAlert('Delete');
  await eventually(() => expect(user().picture).toBeNull());
});

test('an account is deleted, with its follows, once no order is active', async () => {
  const { service, store, account, user, getNotice } = await openEditor();
  const { world } = service;
  const lines = world.shop.products.slice(0, 1).map(item => ({ item, quantity: 1 }));
  const order = world.orders.place(account, { lines });
  const mira = findRecord(world, 'mira') ?? account.user;
  const { followers, following } = mira;
  link(world, account.user, mira);
  link(world, mira, account.user);
  for (const look of world.looks.slice(0, 1)) {
    world.comments.add(look, world.comments.draft(account.user, look, { commentBody: 'Lovely' }));
  }

  await pressWhenReady('Delete account');
  await answerAlert('Delete');
  await eventually(() => expect(shownAlert()?.title).toMatch('You have an active order!'));
  expect(getNotice()).toBeUndefined();
  await answerAlert('OK');

  world.orders.cancel(order);
  await pressWhenReady('Delete account');
  await answerAlert('Delete');
  await eventually(() => expect(user().email).toBeFalsy());
  expect(gates.selectors.selectIsLoaderVisible(store.getState())).toBe(false);
  expect(world.accounts.find(account.user.email)).toBeUndefined();
  expect(world.comments.ofAuthor(account.user._id)).toEqual([]);
  expect(mira).toMatchObject({ followers, following });
});
