import { app } from '@/state/app/app';
import { auth } from '../account/auth';
import {
  CLOTHING_TYPE_STEP,
  FULLNAME_TYPE_STEP,
  PHONE_NUMBER_STEP,
  VERIFY_ADDRESS_STEP,
  VERIFY_PHONE_STEP,
  YOUR_ADDRESS_STEP,
} from '../account/wizardSteps';
import type { AppState } from '../kit';
import { order } from '../orders/order';

// What the frame around the screens asks about subjects whose slices are still to come. Each of
// these makes way for the selector of the same name once its slice is there.

const read = <Entry>(state: AppState, mountPoint: string) =>
  (state[mountPoint] ?? {}) as Partial<Entry>;

/** New installs whose number is below this meet the intro screens first. */
const REGISTRATION_WALL = 50;

export const selectShowSignup = (state: AppState) => {
  const { introState, randomNumber } = read<{ introState: string; randomNumber: number }>(
    state,
    '@state/intro',
  );
  return introState === 'SHOW_SIGNUP' && (randomNumber ?? REGISTRATION_WALL) < REGISTRATION_WALL;
};

const WITH_CUSTOMER: readonly unknown[] = [
  'withCustomer',
  'pendingDropOff',
  'pendingPickup',
  'pickupMissed',
  'backInOPS',
  'inTransit',
  'returnConfirmed',
];

/** A box is with the customer, or on its way back. */
export const selectHasOrdersWithMe = (state: AppState) =>
  Object.values(order.selectors.selectData(state) ?? {}).some((one: { state?: string }) =>
    WITH_CUSTOMER.includes(one.state),
  );

const hasItems = (mountPoint: string) => (state: AppState) => {
  const { data } = read<{ data: { data?: readonly unknown[] } | readonly unknown[] }>(
    state,
    mountPoint,
  );
  const items = data && 'data' in data ? data.data : data;
  return Array.isArray(items) && items.length > 0;
};
export const selectHasKeptItems = hasItems('@api/searchKeptItems');
export const selectHasActiveOrders = hasItems('@api/activeOrders');

/** Steps of the profile wizard that the customer has still to take. */
const selectMissingSteps = (state: AppState): readonly string[] => {
  const { selectHasName, selectHasAddress, selectHasClothingPreference, selectPhoneVerified } =
    auth.selectors;
  const needsPhone =
    app.selectors.selectPhoneVerificationRequired(state) && !selectPhoneVerified(state);
  return [
    ...(selectHasName(state) ? [] : [FULLNAME_TYPE_STEP]),
    ...(selectHasAddress(state) ? [] : [YOUR_ADDRESS_STEP, VERIFY_ADDRESS_STEP]),
    ...(selectHasClothingPreference(state) ? [] : [CLOTHING_TYPE_STEP]),
    ...(needsPhone ? [PHONE_NUMBER_STEP, VERIFY_PHONE_STEP] : []),
  ];
};
export const selectWizardCompleted = (state: AppState) => selectMissingSteps(state).length === 0;
export const selectIsCompleted = (state: AppState, steps: readonly string[]) =>
  !selectMissingSteps(state).some(step => steps.includes(step));

/** Products put into the cart since the customer last looked there. */
export const selectClosetBadge = (state: AppState) =>
  read<{ products: readonly unknown[] }>(state, '@state/closetBadge').products?.length ?? 0;

/** Unread chat messages. */
export const selectBadgeNumber = (state: AppState) =>
  read<{ data: { badgeNumber?: number } }>(state, '@api/badge').data?.badgeNumber ?? 0;

/** Unread entries of the notification centre. */
export const selectUnreadCount = (state: AppState) =>
  read<{ data: { meta?: { unreadCount?: number } } }>(state, '@api/notificationCenter').data?.meta
    ?.unreadCount ?? 0;
