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

// Shows until the picture is there, and instead of one that can't be loaded.
const useStyles = createStyles({
  disc: { backgroundColor: setTheme(COLORS.grey3, COLORS.grey22) },
});
