import Svg, { Circle, Path } from 'react-native-svg';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { IconButton } from '@/ui/IconButton/IconButton';

type IconProps = { fill?: string };

/** The dots take 4 by 16; the rest is room for a finger. */
const VerticalDotsIcon = ({ fill }: IconProps) => (
  <Svg width={20} height={16} viewBox="-8 0 20 16">
    {[2, 8, 14].map(y => (
      <Circle key={y} cx={2} cy={y} r={2} fill={fill} />
    ))}
  </Svg>
);

const MenuIcon = ({ fill }: IconProps) => (
  <Svg width={20} height={16} viewBox="0 0 20 16">
    <Path d="M1 2h18M1 8h12M1 14h18" stroke={fill} strokeWidth={1.8} strokeLinecap="round" />
  </Svg>
);

/** Opens the menu of the customer's account. */
export function ProfileMenuButton({ verticalDots = false }: { verticalDots?: boolean }) {
  const { navigate } = useNavigation();
  return (
    <IconButton
      Icon={verticalDots ? VerticalDotsIcon : MenuIcon}
      fill={useTheme(COLORS.black, COLORS.white)}
      accessibilityLabel={t('profile.menu')}
      testID={ACCESSIBILITY.ProfileMoreButton}
      onPress={() => navigate('MyProfileMenu')}
    />
  );
}
