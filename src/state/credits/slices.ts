import type { Slice } from '../kit';
import { payoutTransfer } from './payoutTransfer';
import { postStats } from './postStats';

export const creditsSlices: readonly Slice[] = [payoutTransfer, postStats];
