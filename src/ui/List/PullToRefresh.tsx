import { RefreshControl } from 'react-native';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import type { RefreshProps } from './types';

export function PullToRefresh(props: RefreshProps) {
  const color = useTheme(COLORS.black, COLORS.white);
  const background = useTheme(COLORS.white, COLORS.grey9);
  return (
    <RefreshControl
      {...props}
      tintColor={color}
      colors={[color]}
      progressBackgroundColor={background}
    />
  );
}
