import {
  createNavigatorFactory,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useGuardedRouter } from '@/navigation/guard';
import { TabPages } from '@/ui/Tabs/TabPages';
import type { NavigatorPair } from './types';

const createRouter = (options: TabRouterOptions) =>
  TabRouter({ ...options, backBehavior: 'history' });

/** Screens side by side, without a bar of their own. Back leads to the one that was left last. */
function Tabs({ children }: { children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(useGuardedRouter(createRouter), {
    children,
  });
  return render(<TabPages state={state} renderPage={key => descriptors[key]?.render()} />);
}

export const createTabs = (): NavigatorPair => createNavigatorFactory(Tabs)();
