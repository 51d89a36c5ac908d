import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';

/** Gives the whole screen to what is otherwise the content of a sheet. */
export function IntroPage({ children }: { children: ReactNode }) {
  const { topInset } = useLayout();
  return <View style={{ flex: 1, paddingTop: topInset }}>{children}</View>;
}
