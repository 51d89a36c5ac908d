import type { StyleProp, ViewStyle } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

type Props = { onClick: () => void; size?: number; style?: StyleProp<ViewStyle> };

/** Empties a field. The tab key passes it by on the way to the next field. */
export function InputResetButton({ onClick, size = 16, style }: Props) {
  return (
    <IconButton
      Icon={CloseIcon}
      iconSize={size}
      fill={useTheme(COLORS.black, COLORS.white)}
      accessibilityLabel={t('filters.reset')}
      testID={ACCESSIBILITY.ResetButton}
      focusable={false}
      onPress={onClick}
      style={style}
    />
  );
}
