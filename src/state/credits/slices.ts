import type { Slice } from '../kit';
import { payoutTransfer } from './payoutTransfer';

export const creditsSlices: readonly Slice[] = [payoutTransfer];
