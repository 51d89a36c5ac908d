/*
 * Drives the cosmetics sheet and its option sheet together over the Feed, against a fake service.
 * One test overlaps two saves, the other lets the same save fail twice; both check what the
 * customer sees meanwhile.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { aCustomer } from '~/service/builders/aCustomer';
import { openOverFeed } from '~/test/openOverFeed';
import { eventually } from '~/test/startApp';
import EditCosmeticsPreferenceSelect from '../EditCosmeticsPreferenceSelect';
import EditCosmeticsPreference from '.';

const UPDATE = 'PUT /api/customer/user-profile/cosmetics-preference/v1';

const open = () =>
  openOverFeed(
    { EditCosmeticsPreference, EditCosmeticsPreferenceSelect },
    { signedInAs: aCustomer() },
  );

test('a pick made while another is on its way carries both', async () => {
  const { service, bodiesOf } = await open();
  // Holds the first update open, so the second pick is made while the first has no answer yet.
  service.answer(UPDATE, { connection: 'endless', times: 1 });
  const pick = async (row: string, option: string) => {
    await act(async () => fireEvent.press(screen.getByLabelText(row)));
    await act(async () => fireEvent.press(screen.getByText(option)));
  };
  await pick('Hair type', 'Wavy');
  // The body carries isPublic as well, though just the hair type was picked.
  await eventually(() => expect(bodiesOf(UPDATE)).toEqual([{ isPublic: false, hairType: 'Wavy' }]));
  await pick('Skin type', 'Dry');
  // Each row's label includes its answer once there is one, which shows that the second pick
  // didn't wipe out the first.
  await screen.findByLabelText('Skin type: Dry');
  screen.getByLabelText('Hair type: Wavy');
});

test('the switch goes back after each failure, also the same one twice', async () => {
  const { service } = await open();
  service.answer(UPDATE, { status: 400 });
  const getSwitch = () => screen.getByLabelText('Make this information public');
  const fail = async () => {
    // The switch has to turn at once, before the service answers, and turn back when the 400
    // arrives.
    fireEvent(getSwitch(), 'valueChange', true);
    expect(getSwitch().props.on).toBe(true);
    await eventually(() => expect(getSwitch().props.on).toBe(false));
  };
  await fail();
  // The second round has an identical error. A reset that reacts just to a changed error would
  // pass the first round and miss this one.
  await fail();
});
