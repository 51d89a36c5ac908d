import '../../../../test/settingsMocks';
import { fireEvent, screen } from '@testing-library/react-native';
import { go, press, reaches } from '../../../../test/openCheckout';
import { openSettings } from '../../../../test/openSettings';

test('a row opens its picker, and shows the choice once the server has it', async () => {
  const cosmeticsPreference = { isPublic: true, skinType: 'Dry' };
  const { account } = await openSettings({ cosmeticsPreference });
  go('BeautyPreferences');
  await press(/Hair type/);
  fireEvent.press(await screen.findByText('Wavy'));
  await reaches('BeautyPreferences');
  await screen.findByRole('button', { name: /Hair type.*Wavy/ });
  expect(account.user.cosmeticsPreference).toEqual({ ...cosmeticsPreference, hairType: 'Wavy' });
});
