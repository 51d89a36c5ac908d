import '~/test/settingsMocks';
import { fireEvent, screen } from '@testing-library/react-native';
import { go, reaches } from '~/test/navigation';
import { openSettings } from '~/test/openSettings';
import { pressWhenReady } from '~/test/press';

test('a row opens its picker, and shows the choice once the server has it', async () => {
  const cosmeticsPreference = { isPublic: true, skinType: 'Dry' };
  const { account } = await openSettings({ cosmeticsPreference });
  go('BeautyPreferences');
  await pressWhenReady(/Hair type/);
  fireEvent.press(await screen.findByText('Wavy'));
  await reaches('BeautyPreferences');
  await screen.findByRole('button', { name: /Hair type.*Wavy/ });
  expect(account.user.cosmeticsPreference).toEqual({ ...cosmeticsPreference, hairType: 'Wavy' });
});
