import { useSelectorFor } from '@/hooks/core/store';
import { user } from '@/state/social/user';

const { selectFullName, selectImage, selectBlurHash } = user.selectors;

/** Empty for somebody whom the app doesn't know. */
export const usePerson = (id = '') => ({
  name: useSelectorFor(selectFullName, id) ?? '',
  url: useSelectorFor(selectImage, id),
  blurHash: useSelectorFor(selectBlurHash, id),
});
