import { auth } from '@/state/account/auth';
import { myBalance } from '@/state/credits/myBalance';
import { payoutsList } from '@/state/credits/payoutsList';
import { payoutTransfer } from '@/state/credits/payoutTransfer';
import { aMonth, getBalance } from '../../service/world/credits/earnings';
import { testInAllWeathers, type WeatherApp } from './weather';

const EMAIL = 'creator@mivo.test';

const findCreator = ({ service }: WeatherApp) => {
  const account = service.world.accounts.find(EMAIL);
  if (!account) {
    throw new Error('The creator has no account');
  }
  return account;
};

const SHOW = [
  myBalance.creators.fetch(),
  payoutsList.creators.fetch({ data: { limit: 10, page: 1 } }),
  auth.creators.fetch(),
];

testInAllWeathers([
  {
    name: 'earnings are paid out as credits',
    customer: { email: EMAIL, isCreator: true },
    prepare: app => {
      const { world } = app.service;
      world.purse(findCreator(app)).closedMonths = [aMonth(new Date(0), 10_000, 0)];
    },
    act: () => [
      payoutTransfer.creators.fetch({ data: { amount: 12.5, destination: 'MIVO_CREDITS' } }),
      // As each return to the credits does.
      ...SHOW,
    ],
    route: 'POST /shop/payouts/payout/v1',
    read: SHOW,
    readRoute: 'GET /analytics/creator/earnings/my-balance/v1',
    seen: state => [
      Number(myBalance.selectors.selectAmountAsFloat(state)),
      payoutsList.selectors.selectData(state).length,
      Number(auth.selectors.selectTotalCredits(state)),
    ],
    held: app => [
      getBalance(app.service.world, findCreator(app)) / 100,
      app.service.world.purse(findCreator(app)).payouts.length,
      findCreator(app).user.totalCredits,
    ],
    expected: [87.5, 1, 12.5],
  },
]);
