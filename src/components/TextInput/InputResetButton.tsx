/*
 * Draws a themed cross that calls `onClick` when pressed; it holds no text itself, so the owner of
 * the field does the clearing.
 */
import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { Icon } from '@/components/Icon/Icon';
import { hitSlop } from '@/config/constants';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';

/**
 * `size` scales the cross alone. `hitSlop` adds to the area that takes touches, since a 16-point
 * icon is hard to hit.
 */
type Props = { onClick: () => void; size?: number; style?: StyleProp<ViewStyle> };

/** Empties a field. The tab key passes it by on the way to the next field. */
export function InputResetButton({ onClick, size = 16, style }: Props) {
  return (
    <TouchableOpacity
      role="button"
      accessibilityLabel={t('filters.reset')}
      testID={ACCESSIBILITY.ResetButton}
      focusable={false}
      hitSlop={hitSlop}
      onPress={onClick}
      style={style}
    >
      <Icon name="close" size={size} color={useTheme(COLORS.black, COLORS.white)} />
    </TouchableOpacity>
  );
}
