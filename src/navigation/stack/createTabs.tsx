import { createNavigatorFactory, TabRouter, useNavigationBuilder } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useGuardedRouter } from '@/navigation/guard';
import { Layer, Layers } from './Layer';
import type { NavigatorPair } from './types';

/** Screens side by side. Each is made when it is first shown, and stays as it was left. */
function Tabs({ children }: { children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(useGuardedRouter(TabRouter), {
    children,
  });
  const front = state.routes[state.index]?.key;
  const [visited, setVisited] = useState<readonly (string | undefined)[]>([front]);
  if (!visited.includes(front)) {
    setVisited([...visited, front]);
  }
  return render(
    <Layers>
      {state.routes
        .filter(({ key }) => key === front || visited.includes(key))
        .map(({ key }) => (
          <Layer key={key} place={key === front ? 'front' : 'hidden'}>
            {descriptors[key]?.render()}
          </Layer>
        ))}
    </Layers>,
  );
}

export const createTabs = (): NavigatorPair => createNavigatorFactory(Tabs)();
