import { isBrokenGoogleBot } from '@/platform/device';
import {
  type ImagePriority,
  preload as preloadPictures,
  type RemoteSource,
} from '@/platform/image';
import { getIsWholeAddress, getThumbImage } from '@/utils/pictures';

export const preload = (sources: readonly RemoteSource[]) => {
  if (!isBrokenGoogleBot) {
    preloadPictures(sources);
  }
};

/** Loads pictures ahead of use, each address once in its life. */
const prefetchFactory = () => {
  const known = new Set<string>();
  return (
    addresses: readonly string[] = [],
    priority: ImagePriority = 'low',
    getVariant = getThumbImage,
  ) => {
    const fresh = [...new Set(addresses)].filter(address => address && !known.has(address));
    for (const address of fresh) {
      known.add(address);
    }
    preload(
      fresh.map(address => ({
        uri: getIsWholeAddress(address) ? address : getVariant(address),
        priority,
      })),
    );
  };
};

export const prefetch = prefetchFactory();
