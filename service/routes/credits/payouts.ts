/*
 * Pays out a creator's earnings to a bank account or as credits in the app. Bank details, the key
 * of the account page and past payouts all live in the account's purse. Opening the page behind
 * the link fills in the bank, which a bank payout needs first. A payout passes its checks in
 * order, is recorded in the purse, and adds cash at once if it goes to credits.
 */
import type {
  PayoutAnswer,
  PayoutBody,
  PayoutsAnswer,
  PayoutTargetRecord,
} from '@/api/records/credits';
import type { MediaFile } from '../../http/media';
import { Refusal } from '../../http/refusal';
import { type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { addCash } from '../../world/credits/addCash';
import { findPendingPayout, getBalance, listPayouts } from '../../world/credits/earnings';
import { toDollars } from '../../world/credits/postStats';
import { pageWithNext } from '../paging';

const ACCOUNT_PAGE = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>Payout account</title>
<body style="max-width: 24em; margin: 20vh auto; padding: 0 1em; font-family: sans-serif; text-align: center">
<h1>Your payout account is ready</h1>
<p>This page of the local service stands in for the payment provider's. No real money moves.</p>
<p>You can go back to the app now.</p>`;

export const payoutRoutes: readonly Route[] = [
  route('GET /shop/payouts/payout-target/details/v1', (call): { data: PayoutTargetRecord } => {
    // The bank is unset until the account page has been opened, and the status follows from that
    // alone.
    const { bank, pageKey } = call.world.purse(signedIn(call));
    return {
      data: {
        link: `http://${call.headers.host}/api/payout-account/${pageKey}`,
        status: bank ? 'READY_FOR_PAYOUTS' : 'DETAILS_NEEDED',
        paymentMethodDetails: bank,
      },
    };
  }),
  route('GET /api/payout-account/:key', ({ world, values }): MediaFile => {
    // The page is found by its key and not by a signed-in account, so the purses of all accounts
    // are searched.
    const purse = world.accounts.all.map(world.purse).find(({ pageKey }) => pageKey === values.key);
    if (!purse) {
      throw new Refusal(404, 'PY404', 'There is no such payout account.');
    }
    // This GET changes the world: the visit itself sets up the bank, and a repeated visit sets the
    // same details again.
    purse.bank = { type: 'bank', bankName: 'Juniper Savings', last4: '6789' };
    return { bytes: Buffer.from(ACCOUNT_PAGE), type: 'text/html; charset=utf-8' };
  }),
  route('POST /shop/payouts/payout/v1', (call): PayoutAnswer => {
    const { world } = call;
    const account = signedIn(call);
    const { amount = 0, destination } = readBody<PayoutBody>(call);
    // The body gives whole units and the world counts in hundredths: 25 becomes 2500 here and is
    // divided back to 25 for the answer.
    const value = toDollars(amount * 100);
    // Worked out before the payout is recorded, since it serves both the check below and the
    // balance kept with the payout.
    const left = getBalance(world, account) - value.amount;
    const toBank = destination === 'STRIPE';
    // Written as "not above 0" so that an amount that is not a number is refused too.
    if (!(value.amount > 0) || (!toBank && destination !== 'MIVO_CREDITS')) {
      throw new Refusal(400, 'PY002', 'Choose an amount and where it should go.');
    }
    // Paying out the full balance is allowed, as it leaves exactly 0.
    if (left < 0) {
      throw new Refusal(409, 'PY001', 'This is more than your balance.');
    }
    // A payout that is still pending blocks a new one of either kind.
    if (findPendingPayout(world, account)) {
      throw new Refusal(409, 'PY003', 'Your last payout is still under way.');
    }
    if (toBank && !world.purse(account).bank) {
      throw new Refusal(409, 'PY004', 'Set up your payout account first.');
    }
    // The newest payout goes to the front. One to the bank starts as in progress, one to credits
    // counts as sent straight away.
    world.purse(account).payouts.unshift({
      status: toBank ? 'PAYOUT_IN_PROGRESS' : 'PAYOUT_SENT',
      destination,
      value,
      balanceAfterPayout: toDollars(left),
      createdAt: new Date(world.clock.now()).toISOString(),
    });
    const dollars = value.amount / 100;
    // Only credits are added to the account here; a bank payout leaves its cash as it was.
    if (!toBank) {
      addCash(account, dollars);
    }
    return { data: { value: { amount: dollars } } };
  }),
  route('GET /shop/payouts/list/v1', (call): PayoutsAnswer => {
    const { data, isLast, nextPage } = pageWithNext(call, listPayouts(call.world, signedIn(call)));
    // Without a usable limit the field stays undefined, so the answer does not claim one.
    const limit = Number(readQuery(call, 'limit')) || undefined;
    return { data, meta: { limit, page: nextPage - 1, isLast } };
  }),
];
