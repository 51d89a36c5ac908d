/*
 * Draws a round image with a placeholder to suit the theme. A caller's own placeholder replaces
 * it, while the test props come last and win.
 */
import { RoundImage, type RoundImageProps } from '@/components/RemoteImage/RoundImage';
import { ACCESSIBILITY } from '@/theme/ids';
import { IMAGES } from '@/theme/images';
import { testProps } from '@/theme/testProps';
import { useTheme } from '@/theme/theme';

export const Avatar = (props: RoundImageProps) => {
  const placeholder = useTheme(IMAGES.avatarPlaceholderLight, IMAGES.avatarPlaceholderDark);
  return (
    <RoundImage placeholder={placeholder} {...props} {...testProps(ACCESSIBILITY.ProfileAvatar)} />
  );
};
