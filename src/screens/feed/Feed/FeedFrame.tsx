import { CreditsCounter } from '@/components/credits/CreditsCounter/CreditsCounter';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { FeedCompanions } from './FeedCompanions';
import { FeedEmptyState } from './FeedEmptyState';
import { FeedErrorState } from './FeedErrorState';
import { FeedHeaderLeft } from './FeedHeaderLeft';
import { FeedLoader } from './FeedLoader';

/** What lies over the deck, in this order, and what runs beside it. */
export default function FeedFrame() {
  return (
    <ScreenHeader headerTransparent headerLeft={FeedHeaderLeft} headerRight={CreditsCounter}>
      <FeedCompanions />
      <ScreenGradient top />
      <FeedLoader />
      <FeedEmptyState />
      <FeedErrorState />
    </ScreenHeader>
  );
}
