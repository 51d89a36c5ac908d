import { auth } from '../account/auth';
import {
  CLOTHING_TYPE_STEP,
  FULLNAME_TYPE_STEP,
  PHONE_NUMBER_STEP,
  VERIFY_ADDRESS_STEP,
  VERIFY_PHONE_STEP,
  YOUR_ADDRESS_STEP,
} from '../account/wizardSteps';
import type { Order } from '../entities/records';
import type { AppState } from '../kit';
import { app } from './app';

// What the frame around the screens asks about subjects whose slices load after it, or are still to
// come. So it reads their entries as they stand, which may be not at all.

const read = <Entry>(state: AppState, mountPoint: string) =>
  (state[mountPoint] ?? {}) as Partial<Entry>;

type Intro = { introState: string; randomNumber: number };
const readIntro = (state: AppState) => read<Intro>(state, '@state/intro');

/** Half of all new installs meet a wall that asks them to register. */
export const selectRegistrationWallEnabled = (state: AppState) =>
  (readIntro(state).randomNumber ?? 50) < 50;
export const selectShowSignup = (state: AppState) =>
  readIntro(state).introState === 'SHOW_SIGNUP' && selectRegistrationWallEnabled(state);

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
  Object.values(read<{ data: Record<string, Order> | null }>(state, '@api/order').data ?? {}).some(
    order => WITH_CUSTOMER.includes(order.state),
  );

type List = { data: { data?: readonly string[] } | null };
export const selectHasKeptItems = (state: AppState) =>
  !!read<List>(state, '@api/searchKeptItems').data?.data?.length;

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

export const selectIsReviewPublished = (state: AppState) =>
  read<{ published: boolean }>(state, '@state/orderReview').published === true;

export const selectHasContactsPermission = (state: AppState) =>
  read<{ contactsPermission: string }>(state, '@state/invite').contactsPermission === 'granted';
