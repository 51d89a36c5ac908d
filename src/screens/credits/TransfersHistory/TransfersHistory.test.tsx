import { screen } from '@testing-library/react-native';
import { payoutsList } from '@/state/credits/payoutsList';
import { scrollListToEnd } from '~/test/lists';
import { openAsCreator } from '~/test/openAsCreator';
import { eventually } from '~/test/startApp';
import TransfersHistory from '.';

const LIST = 'GET /shop/payouts/list/v1';

test('fifteen payouts come in two pages, and the screen can be left', async () => {
  const { service, store, unmount } = await openAsCreator(<TransfersHistory />, {
    route: 'TransfersHistory',
  });
  await screen.findByRole('button', { name: /This bank account is closed/ });
  await scrollListToEnd();
  await eventually(() =>
    expect(payoutsList.selectors.selectData(store.getState())).toHaveLength(15),
  );
  expect(service.requestsTo(LIST).map(({ query }) => query)).toEqual([
    { limit: '10', page: '1' },
    { limit: '10', page: '2' },
  ]);
  expect(unmount).not.toThrow();
});

test('a row shows its latest date, and stands with values that the app does not know', async () => {
  const pending = {
    status: 'PAYOUT_IN_PROGRESS',
    destination: 'STRIPE',
    value: { amount: 25, scale: 0 },
    createdAt: '2024-03-01T09:00',
    updatedAt: '2024-03-02T14:05',
  };
  await openAsCreator(<TransfersHistory />, {
    route: 'TransfersHistory',
    before: ({ service }) =>
      service.answer(LIST, {
        data: [pending, null, { ...pending, status: 'NEW', destination: 'ELSEWHERE' }],
      }),
  });
  await screen.findByText('Bank Transfer, March 2nd 2024, 2:05 PM');
  expect(screen.getByText('Pending')).toBeTruthy();
  expect(screen.getByText('Balance:')).toBeTruthy();
});
