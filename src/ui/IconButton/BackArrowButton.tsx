import type { StyleProp, ViewStyle } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from './IconButton';

type IconProps = { size?: number; fill?: string };

export function ArrowLeftIcon({ size = 20, fill }: IconProps) {
  const color = useTheme(COLORS.black, COLORS.light);
  return <Icon name="arrowLeft" size={size} color={fill ?? color} />;
}

type Props = { onPress: () => void; style?: StyleProp<ViewStyle> };

export function BackArrowButton({ onPress, style }: Props) {
  return (
    <IconButton
      Icon={ArrowLeftIcon}
      fill={useTheme(COLORS.black, COLORS.white)}
      accessibilityLabel={t('accessory.back')}
      testID={ACCESSIBILITY.BackButton}
      onPress={onPress}
      style={style}
    />
  );
}
