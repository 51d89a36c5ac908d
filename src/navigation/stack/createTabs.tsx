import { createNavigatorFactory, TabRouter, useNavigationBuilder } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useGuardedRouter } from '@/navigation/guard';
import { TabPages } from '@/ui/Tabs/TabPages';
import type { NavigatorPair } from './types';

/** Screens side by side, without a bar of their own. */
function Tabs({ children }: { children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(useGuardedRouter(TabRouter), {
    children,
  });
  return render(<TabPages state={state} renderPage={key => descriptors[key]?.render()} />);
}

export const createTabs = (): NavigatorPair => createNavigatorFactory(Tabs)();
