/*
 * Looks up a user's image and blur hash in the store by id and passes them to Avatar.
 */
import type { RoundImageProps } from '@/components/RemoteImage/RoundImage';
import { useAppSelector } from '@/hooks/store';
import { user } from '@/state/social/user';
import { Avatar } from './Avatar';

/**
 * The url and blur hash are left out, so a caller can't set them against the store.
 */
type Props = Pick<RoundImageProps, 'size' | 'tiny' | 'style' | 'testID' | 'accessibilityLabel'> & {
  userId: string;
};

/** The picture of somebody the app knows. It follows their record. */
export const UserAvatar = ({ userId, tiny = true, ...props }: Props) => (
  <Avatar
    {...props}
    tiny={tiny}
    url={useAppSelector(state => user.selectors.selectImage(state, userId))}
    blurHash={useAppSelector(state => user.selectors.selectBlurHash(state, userId))}
  />
);
