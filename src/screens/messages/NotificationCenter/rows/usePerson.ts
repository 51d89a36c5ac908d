import { useAppSelector } from '@/hooks/core/store';
import { user } from '@/state/social/user';

const { selectFullName, selectImage, selectBlurHash } = user.selectors;

/** Empty for somebody whom the app doesn't know. */
export const usePerson = (id = '') => ({
  name: useAppSelector(state => selectFullName(state, id)) ?? '',
  url: useAppSelector(state => selectImage(state, id)),
  blurHash: useAppSelector(state => selectBlurHash(state, id)),
});
