import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useIsFocused } from '@/hooks/core/navigation';
import { COLORS } from '@/theme/colors';

type DotProps = { color?: string; size?: number; style?: StyleProp<ViewStyle> };

const StatusDot = ({
  showDot,
  size = 6,
  color = COLORS.white,
  style,
}: DotProps & { showDot: boolean }) => (
  <View
    style={[
      { width: size, height: size, borderRadius: size, backgroundColor: color },
      style,
      { opacity: showDot ? 1 : 0 },
    ]}
  />
);

type Props = DotProps & {
  /** Milliseconds between showing and hiding. */
  blinkInterval?: number;
};

/** Says that something is happening right now. */
export function BlinkingDot({ blinkInterval = 500, ...dot }: Props) {
  const [isShown, setShown] = useState(false);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) {
      return;
    }
    const timer = setInterval(() => setShown(wasShown => !wasShown), blinkInterval);
    return () => clearInterval(timer);
  }, [isFocused, blinkInterval]);
  return <StatusDot {...dot} showDot={isShown} />;
}
