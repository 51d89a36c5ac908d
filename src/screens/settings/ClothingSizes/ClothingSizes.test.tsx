import '~/test/settingsMocks';
import { act } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { updateSizes } from '@/state/account/updateSizes';
import { go, goBack } from '~/test/navigation';
import { openSettings } from '~/test/openSettings';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

const SAVE = 'PUT /api/customer/user-profile/measurements/v2';

/** Opens a field's picker, and answers as the picker would. */
const choose = async (field: RegExp, ...choice: unknown[]) => {
  await pressWhenReady(field);
  const { onChange } = Object(navigator.getCurrentRoute()?.params);
  await act(async () => onChange(...choice));
  goBack();
};

test('each choice is sent at once, a jeans size together with its system', async () => {
  const { service, user } = await openSettings();
  go('ClothingSizes');
  await choose(/Top Size/, ['M']);
  await eventually(() => expect(user().clothingSizes).toHaveLength(1));
  await choose(/Jeans Size/, ['38'], 'eu');
  await eventually(() => expect(user().sizing).toBe('eu'));
  const top = { name: 'shirtSize', value: ['M'] };
  expect(service.bodiesOf(SAVE)).toEqual([
    { clothingSizes: [top] },
    { clothingSizes: [top, { name: 'jeansSize', value: ['38'] }], sizing: 'eu' },
  ]);
});

test('an older answer does not undo a newer choice, even one of the stored size', async () => {
  const clothingSizes = [{ name: 'shirtSize', value: ['S'] }];
  const { service, store, user } = await openSettings({ clothingSizes });
  let answerFirst = () => {};
  const first = new Promise(resolve => {
    answerFirst = () => resolve({ user: {} });
  });
  service.answer(SAVE, () => (service.requestsTo(SAVE).length === 1 ? first : undefined));
  const settled = () =>
    eventually(() => expect(updateSizes.selectors.selectLoading(store.getState())).toBe(false));
  go('ClothingSizes');
  await choose(/Top Size/, ['M']);
  await eventually(() => expect(service.requestsTo(SAVE)).toHaveLength(1));
  await choose(/Top Size/, ['S']);
  await settled();
  answerFirst();
  // A later request's way there and back gives the old answer time to arrive.
  await act(() => fetch(`${service.url}api/config/size-map`).then(answer => answer.text()));
  expect(user().clothingSizes).toEqual(clothingSizes);
});
