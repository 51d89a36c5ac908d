import { accountSlices } from './account/slices';
import { cameraSlices } from './camera/slices';
import { catalogueSlices } from './catalogue/slices';
import { closetSlices } from './closet/slices';
import { commentsSlices } from './comments/slices';
import { creditsSlices } from './credits/slices';
import { discoverSlices } from './discover/slices';
import { feedSlices } from './feed/slices';
import type { Slice } from './kit';
import { liveSlices } from './live/slices';
import { messagesSlices } from './messages/slices';
import { onboardingSlices } from './onboarding/slices';
import { ordersSlices } from './orders/slices';
import { paymentsSlices } from './payments/slices';
import { postsSlices } from './posts/slices';
import { returnsSlices } from './returns/slices';
import { searchSlices } from './search/slices';
import { shellSlices } from './shell/slices';
import { socialSlices } from './social/slices';

/** Every slice of the app, a list for each subject. */
export const allSlices: readonly Slice[] = [
  ...accountSlices,
  ...cameraSlices,
  ...catalogueSlices,
  ...closetSlices,
  ...commentsSlices,
  ...creditsSlices,
  ...discoverSlices,
  ...feedSlices,
  ...liveSlices,
  ...messagesSlices,
  ...onboardingSlices,
  ...ordersSlices,
  ...paymentsSlices,
  ...postsSlices,
  ...searchSlices,
  ...returnsSlices,
  ...shellSlices,
  ...socialSlices,
];
