/*
 * Keeps boxes in a table by id and derives what the screens show of them: single fields,
 * availability and a message. Fetched answers pass through `customBoxSchema` into the table, and
 * the selectors made by `from` read a box from there. When the table has none, they read an empty
 * box, so a caller gets a fallback or undefined instead of an exception.
 */
import { weakMapMemoize } from 'reselect';
import { fetchCustomBoxById } from '@/api/endpoints/orders';
import { isPast } from '@/utils/dates';
import { formatAmount } from '@/utils/money';
import type { CustomBox } from '../entities/records';
import { customBoxSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createTableSlice } from '../kit';

type BoxId = string | null | undefined;

const CUSTOM_BOX_STATUS = {
  ADDED: 'added',
  GET_THIS_BOX: 'getThisBox',
  SOLD_OUT: 'soldOut',
} as const;

type MessageKey =
  | 'customBox.boxOrdered'
  | 'customBox.boxIsSoldOut'
  | 'customBox.boxExpired'
  | 'customBox.boxesLeft'
  | 'customBox.timeLeft';

/** Texts to choose from and, at the same positions, the count or the date that goes with each. */
export type BoxMessage = readonly [
  keys: readonly MessageKey[],
  values: readonly (number | string)[],
];

const NO_BOX: CustomBox = {};
/**
 * One shared array for each missing list. A new `[]` at each call would look like a change to
 * whoever compares by reference.
 */
const NONE: readonly string[] = [];
const AVAILABLE = 'available';

/** Nothing for a box without a limit; below 0 for one that was oversold. */
const getBoxesLeft = ({ quantity, ordersCount }: CustomBox) =>
  quantity ? quantity - (ordersCount ?? 0) : undefined;

/**
 * Memoized by the box's identity and the flag, so an unchanged box gives the same tuple again. The
 * clock has to stay outside: read in here, it would be frozen into the remembered result. The
 * order of the checks is the rule: ordered comes before sold out, and sold out before expired.
 * With a quantity of 10 and 10 orders, 0 are left, so the box says `boxIsSoldOut` even after its
 * end.
 */
const getMessage = weakMapMemoize((box: CustomBox, isExpired: boolean): BoxMessage => {
  const boxesLeft = getBoxesLeft(box);
  const end = box.expiredAt;
  if (box.wasOrdered) {
    return [['customBox.boxOrdered'], []];
  }
  if (boxesLeft !== undefined && boxesLeft <= 0) {
    return [['customBox.boxIsSoldOut'], []];
  }
  if (isExpired) {
    return [['customBox.boxExpired'], []];
  }
  if (boxesLeft === undefined) {
    return end ? [['customBox.timeLeft'], [end]] : [[], []];
  }
  if (!end) {
    return [['customBox.boxesLeft'], [boxesLeft]];
  }
  // A quantity of 10 with 7 orders gives [3, end]: the values must keep the order of the keys.
  return [
    ['customBox.boxesLeft', 'customBox.timeLeft'],
    [boxesLeft, end],
  ];
});

const table = createTableSlice('customBox', {
  schema: customBoxSchema,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCustomBoxById,
      schema: { data: customBoxSchema },
      entity: true,
      // A box says whether the customer has ordered it.
      reads: 'orders',
    }),
});

const from =
  <Result>(read: (box: CustomBox) => Result) =>
  (state: AppState, id: BoxId) =>
    read(table.selectors.selectItem(state, id) ?? NO_BOX);

/** Every creator's box that the app has received, by id. */
export const customBox = {
  ...table,
  selectors: {
    ...table.selectors,
    selectBoxName: from(({ name }) => name),
    selectDescription: from(({ description }) => description),
    selectImage: from(({ boxCover }) => boxCover),
    selectUser: from(({ user }) => user),
    selectProducts: from(({ items }) => items ?? NONE),
    selectProductsLength: from(({ items }) => items?.length ?? 0),
    selectPosts: from(({ posts }) => posts ?? NONE),
    selectPostsLength: from(({ posts }) => posts?.length ?? 0),
    selectFirstPostId: from(({ posts }) => posts?.[0]),
    selectCustomers: from(({ sampleCustomers }) => sampleCustomers ?? NONE),
    selectOrdersCount: from(({ ordersCount }) => ordersCount),
    selectRawPrice: from(({ totalPrice }) => totalPrice),
    selectTotalPrice: from(({ totalPrice }) => formatAmount(totalPrice)),
    selectSizes: from(({ sizes }) => sizes),
    selectShareLink: from(({ shareLink }) => shareLink),
    selectWasOrdered: from(({ wasOrdered }) => wasOrdered),
    selectTrackingStatus: from(({ wasOrdered, status }) => {
      // An ordered box stays `added` whatever its status has become since.
      if (wasOrdered) {
        return CUSTOM_BOX_STATUS.ADDED;
      }
      // A missing status counts as sold out here, while `selectBoxAvailableWithFallback` then
      // still looks at `active` and the boxes left.
      return status === AVAILABLE ? CUSTOM_BOX_STATUS.GET_THIS_BOX : CUSTOM_BOX_STATUS.SOLD_OUT;
    }),
    selectBoxAvailableWithFallback: from(
      box => box.status === AVAILABLE || (box.active === true && (getBoxesLeft(box) ?? 0) > 0),
    ),
    selectBoxSnackBarMessage: from(box => getMessage(box, isPast(box.expiredAt ?? ''))),
  },
};
