import { RefreshControl } from 'react-native';
import { useRefreshColors } from './refreshColors';
import type { RefreshProps } from './types';

export function PullToRefresh(props: RefreshProps) {
  const { wheel, disc } = useRefreshColors();
  return (
    <RefreshControl {...props} tintColor={wheel} colors={[wheel]} progressBackgroundColor={disc} />
  );
}
