import type { Slice } from '../kit';
import { cards, paymentMethods } from './requests';

export const paymentsSlices: readonly Slice[] = [cards, paymentMethods];
