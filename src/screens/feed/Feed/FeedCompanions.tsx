import { usePreload } from '@/hooks/core/preload';
import { useFeedGates } from './useFeedGates';
import { useMemoryLeakWatchdog } from './useMemoryLeakWatchdog';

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

/** What runs beside the deck, and renders nothing. */
export function FeedCompanions() {
  usePreload(NEXT_SCREENS);
  useFeedGates();
  useMemoryLeakWatchdog();
  return null;
}
