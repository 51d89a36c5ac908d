import { openURL } from '@/platform/links/openURL';
import { setAppState } from '~/test/appState';
import { openAsCreator } from '~/test/openAsCreator';
import { button, press } from '~/test/press';
import { eventually } from '~/test/startApp';
import PayoutModal from '.';

jest.mock('@/platform/links/openURL');

const TARGET = 'GET /shop/payouts/payout-target/details/v1';
const BANK = /^Bank Transfer/;

const chooseBank = async () => {
  await eventually(() => expect(button(BANK)).toBeEnabled());
  press(BANK);
};

test('the bank is open to a creator who has set the account up and come back', async () => {
  const { opened } = await openAsCreator(<PayoutModal />, { route: 'PayoutModal' });
  await chooseBank();
  expect(opened).toEqual([]);
  setAppState('background');
  await fetch(jest.mocked(openURL).mock.lastCall?.[0] ?? '');
  setAppState('active');
  expect(button(BANK)).toBeDisabled();
  await chooseBank();
  expect(opened).toMatchObject([{ name: 'PayoutTransfer', params: { isBankTransfer: true } }]);
});

test('an unknown account is asked for again, and credits need none', async () => {
  const { service, opened } = await openAsCreator(<PayoutModal />, {
    route: 'PayoutModal',
    before: app => app.service.answer(TARGET, { status: 400, body: {} }),
  });
  await chooseBank();
  await eventually(() => expect(service.requestsTo(TARGET)).toHaveLength(2));
  press(/^Mivo Cash Credits/);
  expect(opened).toMatchObject([{ name: 'PayoutTransfer', params: { isBankTransfer: false } }]);
});
