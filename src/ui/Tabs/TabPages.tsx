import { type ReactNode, useState } from 'react';
import { Layer, Layers } from '@/ui/Layer/Layer';
import { Freeze } from './Freeze';

type Props = {
  state: { index: number; routes: readonly { key: string }[] };
  renderPage: (key: string) => ReactNode;
};

/** The pages of a tab navigator. Each is made when first shown, and is frozen while hidden. */
export function TabPages({ state, renderPage }: Props) {
  const front = state.routes[state.index]?.key;
  const [visited, setVisited] = useState<readonly (string | undefined)[]>([front]);
  if (!visited.includes(front)) {
    setVisited([...visited, front]);
  }
  return (
    <Layers>
      {state.routes
        .filter(({ key }) => visited.includes(key))
        .map(({ key }) => (
          <Layer key={key} place={key === front ? 'front' : 'hidden'}>
            <Freeze isHidden={key !== front}>{renderPage(key)}</Freeze>
          </Layer>
        ))}
    </Layers>
  );
}
