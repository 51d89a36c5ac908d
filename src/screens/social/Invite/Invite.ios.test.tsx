import { fireEvent, screen } from '@testing-library/react-native';
import { sendSMSAsync } from 'expo-sms';
import { Linking } from 'react-native';
import { track } from '@/platform/analytics/track';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import Invite from '.';

jest.mock('@/platform/analytics/track');
jest.mock('expo-sms', () => ({ sendSMSAsync: jest.fn() }));

const mockPhone = { status: {}, answer: {}, entries: [] as object[] };
jest.mock('expo-contacts', () => ({
  ContactField: {},
  Contact: { getAllDetails: async () => mockPhone.entries },
  getPermissionsAsync: async () => mockPhone.status,
  requestPermissionsAsync: async () => mockPhone.answer,
}));

const UPLOAD = 'POST /api/v1/follow/basedOnPhoneBook';
const GRANTED = { granted: true, canAskAgain: true, accessPrivileges: 'all' };
const UNASKED = { granted: false, canAskAgain: true };
const BLOCKED = { granted: false, canAskAgain: false };

const zoe = { givenName: 'Zoe', phones: [{ number: '+1 555 0101' }] };

const open = (phone: Partial<typeof mockPhone>) => {
  Object.assign(mockPhone, { status: GRANTED, entries: [zoe] }, phone);
  return openScreen(<Invite />, {
    route: 'Invite',
    signedInAs: aCustomer({ shareMessage: 'Join me' }),
  });
};

const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search'), text);

test('the first visit asks, uploads the phone book and invites by SMS', async () => {
  jest.mocked(sendSMSAsync).mockResolvedValue({ result: 'sent' });
  const { service } = await open({
    status: UNASKED,
    answer: GRANTED,
    entries: [
      { givenName: 'bea', familyName: 'next door', phones: [{ number: '(512) 555-0177' }] },
      zoe,
      { company: 'Acme', emails: [{ address: 'a@acme.test' }] },
      { givenName: 'Nobody', phones: [], emails: [] },
    ],
  });
  fireEvent.press(await screen.findByText('Invite'));
  expect(service.bodiesOf(UPLOAD)).toEqual([
    {
      data: [
        { email: 'a@acme.test', fullName: 'Acme' },
        { phoneNumber: '+1 555 0101', fullName: 'Zoe' },
        { phoneNumber: '(512) 555-0177', fullName: 'bea next door' },
      ],
    },
  ]);
  expect(track).toHaveBeenCalledWith('contact_permissions', { enabled: 'yes' });
  expect(sendSMSAsync).toHaveBeenCalledWith('+1 555 0101', 'Join me');
  expect(screen.getByText('Bea Okafor')).toBeTruthy();

  search('zo');
  expect(screen.getByText('Invite sent')).toBeTruthy();
  expect(screen.queryByText('Acme')).toBeNull();
  // The words of a search must stand in one field; only then is a username looked up.
  search('kaf');
  expect(screen.getByText('Bea Okafor')).toBeTruthy();
  search('bea okafor');
  expect(screen.queryByText('Bea Okafor')).toBeNull();
  await eventually(() =>
    expect(service.requestsTo('GET /api/user/username/:name')).toMatchObject([
      { path: '/api/user/username/bea%20okafor' },
    ]),
  );
});

test('where no composer opens, no invitation counts as sent', async () => {
  jest.mocked(sendSMSAsync).mockRejectedValue(new Error('SMS service is not available'));
  await open({});
  fireEvent.press(await screen.findByText('Invite'));
  expect(screen.getByText('Invite sent')).toBeTruthy();
  await screen.findByText('Invite');
});

test('after a refusal only the settings help, and nothing is uploaded', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const { service } = await open({ status: UNASKED, answer: BLOCKED });
  fireEvent.press(await screen.findByText('Open Settings'));
  expect(openSettings).toHaveBeenCalled();
  await eventually(() =>
    expect(track).toHaveBeenCalledWith('contact_permissions', { enabled: 'no' }),
  );
  expect(service.requestsTo(UPLOAD)).toEqual([]);
});
