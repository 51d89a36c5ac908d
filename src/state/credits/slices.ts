import type { Slice } from '../kit';
import { monthsBalance } from './monthsBalance';
import { myBalance } from './myBalance';
import { payoutsList } from './payoutsList';
import { payoutTargetDetails } from './payoutTargetDetails';
import { payoutTransfer } from './payoutTransfer';
import { postStats } from './postStats';
import { postsSeen } from './postsSeen';
import { redeemGiftCard } from './redeemGiftCard';

export const creditsSlices: readonly Slice[] = [
  monthsBalance,
  myBalance,
  payoutsList,
  payoutTargetDetails,
  payoutTransfer,
  postsSeen,
  postStats,
  redeemGiftCard,
];
