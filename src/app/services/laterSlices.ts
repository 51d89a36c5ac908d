import type { AppState } from '@/state/kit';

// What the services ask about subjects whose slices are still to come. Each of these makes way for a
// selector of its slice once that is there.

const read = <Entry>(state: AppState, mountPoint: string) =>
  (state[mountPoint] ?? {}) as Partial<Entry>;

export const selectIsReviewPublished = (state: AppState) =>
  read<{ published: boolean }>(state, '@state/orderReview').published === true;

export const selectHasContactsPermission = (state: AppState) =>
  read<{ contactsPermission: string }>(state, '@state/invite').contactsPermission === 'granted';

/** Half of all new installs meet a wall that asks them to register. */
export const selectRegistrationWallEnabled = (state: AppState) =>
  (read<{ randomNumber: number }>(state, '@state/intro').randomNumber ?? 50) < 50;
