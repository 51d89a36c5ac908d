import type { PostEarningsStats } from '@/api/records/credits';
import type { SourceFrame } from '@/api/records/posts';
import type { LookRecord } from '../../builders/aPost';
import type { Account } from '../accounts';
import { priceOf } from '../orders/figures';
import type { World } from '../world';

/** A product that a customer put into the cart from a look. */
export type Lead = { lookId: string; productId: string; account: Account };

/** In cents: what a view pays the author, and their share of each dollar that a look sells. */
const PAY_PER_VIEW = 1;
const COMMISSION = 10;

/** The service keeps only a look's count of views: it takes these shares of them for longer ones. */
const ABOVE_3_SECONDS = 0.7;
const ABOVE_HALF = 0.4;

export const noteLead = (
  world: World,
  lead: Omit<Lead, 'lookId'>,
  source: readonly SourceFrame[] | undefined,
) => {
  const frames: readonly SourceFrame[] = Array.isArray(source) ? source : [];
  const lookId = frames.find(({ sourceType }) => sourceType === 'post')?.sourceId;
  if (lookId) {
    world.leads.push({ ...lead, lookId });
  }
};

/** The dollars of all order lines that the leads came to. */
const addUpSales = (world: World, leads: readonly Lead[]) => {
  const lines = leads.flatMap(({ account, productId }) =>
    world.orders
      .of(account)
      .filter(({ state }) => state !== 'cancelled')
      .flatMap(order => order.lines.filter(({ item }) => item._id === productId)),
  );
  return [...new Set(lines)].reduce((sum, line) => sum + priceOf(line.item) * line.quantity, 0);
};

export const toDollars = (cents: number) => ({ amount: Math.round(cents), scale: 2 });

/** No look of the service is older than a month. */
export const getPostStats = (world: World, { _id, views = 0 }: LookRecord): PostEarningsStats => {
  const leads = world.leads.filter(({ lookId }) => lookId === _id);
  const above3seconds = Math.round(views * ABOVE_3_SECONDS);
  const sales = toDollars(addUpSales(world, leads) * COMMISSION);
  const engagment = toDollars(above3seconds * PAY_PER_VIEW);
  const summary = toDollars(sales.amount + engagment.amount);
  return {
    nonUniqueViewsTotal: views,
    productAddedToCartTotal: leads.length,
    earningsTotal: { sales, engagment, summary },
    earningsMonthly: [{ month: new Date(world.clock.now()).toISOString().slice(0, 7), summary }],
    uniqueViewsAboveTresholdSpecial: { first30Days: { above3seconds } },
    uniqueViewsAboveTresholdTotal: {
      above3seconds,
      above50percent: Math.round(views * ABOVE_HALF),
    },
  };
};
