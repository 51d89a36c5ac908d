import type { Slice } from '../kit';
import { dropOff } from './dropOff';
import {
  orderKeepAll,
  pickupMissed,
  requestDropOff,
  requestPickUp,
  sendFeedback,
} from './requests';
import { shareOrderDismissedList } from './shareOrderDismissedList';
import { storedFeedback } from './storedFeedback';

export const returnsSlices: readonly Slice[] = [
  dropOff,
  orderKeepAll,
  pickupMissed,
  requestDropOff,
  requestPickUp,
  sendFeedback,
  shareOrderDismissedList,
  storedFeedback,
];
