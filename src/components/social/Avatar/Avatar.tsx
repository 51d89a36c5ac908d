import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { IMAGES } from '@/theme/images';
import { testProps } from '@/theme/testProps';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { RoundImage, type RoundImageProps } from '@/ui/RemoteImage/RoundImage';

export function Avatar({ style, ...props }: RoundImageProps) {
  const placeholder = useTheme(IMAGES.avatarPlaceholderLight, IMAGES.avatarPlaceholderDark);
  return (
    <RoundImage
      placeholder={placeholder}
      {...props}
      {...testProps(ACCESSIBILITY.ProfileAvatar)}
      style={[useStyles().disc, style]}
    />
  );
}

const useStyles = createStyles({
  // Shows until the picture has loaded, and for good where it can't be.
  disc: { backgroundColor: setTheme(COLORS.grey3, COLORS.grey22) },
});
