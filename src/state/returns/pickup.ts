import type { PickupBody, PickupTime } from '@/api/records/orders';

/** How a pickup's day is sent, and its length. */
export const CALENDAR_FORMAT = 'yyyy-LL-dd';
export const DATE_LENGTH = 10;
/** How the form shows the day. */
export const DATE_FORMAT = 'dd LLLL yyyy';

/** A pickup can be booked from tomorrow until so many days from today. */
export const MAX_DAYS_OFFSET = 4;

/** The form's fields, which are also the request's. */
export const pickupAddress = 'pickupAddress';
export const pickupDate = 'pickupDate';
export const pickupTime = 'pickupTime';

export const PICK_UP_TIME_INTERVALS: readonly { label: string; value: PickupTime }[] = [
  { label: '9:00 AM - 6:00 PM', value: '9to6' },
  { label: '9:00 AM - 1:00 PM', value: '9to1' },
  { label: '1:00 PM - 6:00 PM', value: '1to6' },
];

export const initialValues: PickupBody = {
  [pickupAddress]: null,
  [pickupDate]: null,
  [pickupTime]: '9to6',
};
