import { useEffect } from 'react';
import { IS_IOS } from '@/config/build';
import { useIsFocused } from '@/hooks/core/navigation';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { getInstanceCount } from '@/platform/video/instances';
import {
  NUM_OF_NEXT_ELEMENTS_TO_RENDER,
  NUM_OF_PREV_ELEMENTS_TO_RENDER,
} from '@/state/feed/constants';

/** The most pages, and so players, that the deck draws at once. */
const MAX_PLAYERS = NUM_OF_PREV_ELEMENTS_TO_RENDER + NUM_OF_NEXT_ELEMENTS_TO_RENDER + 1;

/** Reports when more video players live than the deck can have made: iOS ends apps that keep them. */
export const useMemoryLeakWatchdog = () => {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!IS_IOS || !isFocused) {
      return;
    }
    const timer = setTimeout(async () => {
      const instanceCount = await getInstanceCount();
      if (instanceCount > MAX_PLAYERS) {
        const message = 'memory leak occurred. More instances than MAX_ITEMS_ON_FEED';
        captureException(new AppError(message, 'trackPlayerMemleaks'), {
          extra: { instanceCount },
        });
      }
    }, 1000);
    return () => clearTimeout(timer);
  }, [isFocused]);
};
