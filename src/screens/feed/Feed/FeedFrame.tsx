import { useEffect } from 'react';
import { CreditsCounter } from '@/components/credits/CreditsCounter/CreditsCounter';
import { IS_IOS } from '@/config/build';
import { useIsFocused } from '@/hooks/core/navigation';
import { usePreload } from '@/hooks/core/preload';
import { useAppSelector } from '@/hooks/core/store';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { getInstanceCount } from '@/platform/video/instances';
import {
  NUM_OF_NEXT_ELEMENTS_TO_RENDER,
  NUM_OF_PREV_ELEMENTS_TO_RENDER,
} from '@/state/feed/constants';
import { guestVotes } from '@/state/feed/guestVotes';
import { swiper } from '@/state/feed/swiper';
import { votePosts } from '@/state/feed/votePosts';
import type { AppState } from '@/state/kit';
import { BlockingLoader } from '@/ui/BlockingLoader/BlockingLoader';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { FeedHeaderLeft } from './FeedHeaderLeft';
import { FeedNotices } from './FeedNotices';
import { useFeedGates } from './useFeedGates';

/** Where customers go from the Feed, the likeliest first. */
const NEXT_SCREENS = [
  'NewDiscover',
  'VirtualCloset',
  'More',
  'Product',
  'ShareMedia',
  'UserProfile',
  'Comments',
  'MyCredits',
  'Discover',
  'Brand',
  'EditCosmeticsPreferenceSelect',
  'SearchBox',
] as const;

/** The most pages, and so players, that the deck draws at once. */
const MAX_PLAYERS = NUM_OF_PREV_ELEMENTS_TO_RENDER + NUM_OF_NEXT_ELEMENTS_TO_RENDER + 1;

/** Reports when more video players live than the deck can have made: iOS ends apps that keep them. */
const useMemoryLeakWatchdog = () => {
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

/** Renders nothing, so that a change of what it watches draws nothing again. */
function Companions() {
  usePreload(NEXT_SCREENS);
  useFeedGates();
  useMemoryLeakWatchdog();
  return null;
}

/** A guest has just signed in, and the votes from before are on their way. */
const selectIsHandingOver = (state: AppState) =>
  guestVotes.selectors.selectVotesCount(state) > 0 &&
  votePosts.selectors.selectLoading(state) === true;

/** Covers the deck while a fresh feed comes. */
function FeedLoader() {
  const isFetching = useAppSelector(swiper.selectors.selectFeedFullScreenLoader);
  const isHandingOver = useAppSelector(selectIsHandingOver);
  return <BlockingLoader isVisible={isFetching || isHandingOver} />;
}

/** What lies over the deck, in this order, and what runs beside it. */
export default function FeedFrame() {
  return (
    <ScreenHeader headerTransparent headerLeft={FeedHeaderLeft} headerRight={CreditsCounter}>
      <Companions />
      <ScreenGradient top />
      <FeedLoader />
      <FeedNotices />
    </ScreenHeader>
  );
}
