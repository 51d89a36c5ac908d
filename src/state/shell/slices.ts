import type { Slice } from '../kit';
import { gates } from './gates';
import { modal } from './modal';
import { notifications } from './notice';
import { referral } from './referral';

export const shellSlices: readonly Slice[] = [gates, modal, notifications, referral];
