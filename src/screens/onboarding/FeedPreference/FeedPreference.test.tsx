/*
 * Answers the same question as a guest and as a signed-in customer. Both must see their answer in
 * the store at once, but just the customer's may reach the service.
 */
import { fireEvent } from '@testing-library/react-native';
import { auth } from '@/state/account/auth';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import FeedPreference from '.';

const UPDATE = 'PUT /api/user/me/v2';

test('a guest’s answer stays on the phone, a customer’s goes to the account', async () => {
  const guest = await openScreen(<FeedPreference />, { route: 'FeedPreference' });
  fireEvent.press(guest.getByText('Men'));
  expect(auth.selectors.selectFeedPreference(guest.store.getState())).toBe('for-men');
  expect(guest.service.requestsTo(UPDATE)).toEqual([]);
  // The first screen is taken down before the second app is opened.
  guest.unmount();

  // Clears the preference, so the value found later must come from the tap.
  const customer = await openScreen(<FeedPreference />, {
    route: 'FeedPreference',
    signedInAs: aCustomer({ feedPreference: undefined }),
  });
  fireEvent.press(customer.getByText('Women'));
  expect(auth.selectors.selectFeedPreference(customer.store.getState())).toBe('for-women');
  await eventually(() =>
    expect(customer.service.bodiesOf(UPDATE)).toEqual([{ feedPreference: 'for-women' }]),
  );
});
