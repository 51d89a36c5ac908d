import { useSelectorFor } from '@/hooks/core/store';
import { user } from '@/state/social/user';
import type { RoundImageProps } from '@/ui/RemoteImage/RoundImage';
import { Avatar } from './Avatar';

type Props = Pick<RoundImageProps, 'size' | 'tiny' | 'style' | 'testID' | 'accessibilityLabel'> & {
  userId: string;
};

/** The picture of somebody the app knows. It follows their record. */
export function UserAvatar({ userId, tiny = true, ...props }: Props) {
  return (
    <Avatar
      {...props}
      tiny={tiny}
      url={useSelectorFor(user.selectors.selectImage, userId)}
      blurHash={useSelectorFor(user.selectors.selectBlurHash, userId)}
    />
  );
}
