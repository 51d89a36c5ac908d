import type { Slice } from '../kit';
import { gates } from './gates';
import { modal } from './modal';
import { referral } from './referral';

export const shellSlices: readonly Slice[] = [gates, modal, referral];
