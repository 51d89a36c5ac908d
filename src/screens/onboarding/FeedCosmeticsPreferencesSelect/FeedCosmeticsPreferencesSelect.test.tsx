/*
 * Answers the skin type question for a customer whose hair type is known, then checks both the
 * request and which question would come next.
 */
import { fireEvent } from '@testing-library/react-native';
import { auth } from '@/state/account/auth';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import FeedCosmeticsPreferencesSelect from '.';

test('an answer joins what is known, and the next question is another one', async () => {
  const { getByText, service, store } = await openScreen(<FeedCosmeticsPreferencesSelect />, {
    route: 'FeedCosmeticsPreferencesSelect',
    params: { field: 'skinType', label: 'What is your Skin Type?', goBackOnSave: true },
    signedInAs: aCustomer({ cosmeticsPreference: { isPublic: true, hairType: 'Wavy' } }),
  });
  getByText('What is your Skin Type?');
  fireEvent.press(getByText('Dry'));
  // Hair type was known and skin type is now answered, which leaves skinTone.
  const getNext = () => auth.selectors.selectNotFilledCosmeticsPreferenceField(store.getState());
  await eventually(() => expect(getNext()).toBe('skinTone'));
  // The body must repeat isPublic and hairType beside the new answer.
  expect(service.bodiesOf('PUT /api/customer/user-profile/cosmetics-preference/v1')).toEqual([
    { isPublic: true, hairType: 'Wavy', skinType: 'Dry' },
  ]);
});
