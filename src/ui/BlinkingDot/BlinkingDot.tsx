import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useIsFocused } from '@/hooks/core/navigation';

type Props = {
  color: string;
  size?: number;
  /** Milliseconds for which it shows, and for which it doesn't. */
  interval?: number;
};

/** Says that something is happening right now. */
export const BlinkingDot = ({ color, size = 6, interval = 500 }: Props) => {
  const [isVisible, setVisible] = useState(true);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) {
      return;
    }
    const timer = setInterval(() => setVisible(wasVisible => !wasVisible), interval);
    return () => clearInterval(timer);
  }, [isFocused, interval]);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: color,
        opacity: isVisible ? 1 : 0,
      }}
    />
  );
};
