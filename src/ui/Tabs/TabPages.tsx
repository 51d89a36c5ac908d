import { type ReactNode, Suspense, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDarkTheme } from '@/theme/theme';
import { Layer, Layers } from '@/ui/Layer/Layer';
import { FreezeFrame } from './FreezeFrame';
import { FREEZE_DELAY } from './freezeDelay';

const NEVER = new Promise<never>(() => {});

const Hold = ({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) =>
  isFrozen ? use(NEVER) : children;

/**
 * Stops rendering what is hidden, and keeps its state. Its effects stay subscribed and catch up when
 * it shows again; its refs are empty and its layout effects undone meanwhile.
 */
function Freeze({ isHidden, children }: { isHidden: boolean; children: ReactNode }) {
  const isDark = useDarkTheme();
  /**
   * Whether the theme was dark when the page came to rest. Another theme thaws it for a moment: React
   * would never tell the memoised items of its lists.
   */
  const [wasDark, setWasDark] = useState<boolean>();
  useEffect(() => {
    setWasDark(undefined);
    if (isHidden) {
      const timer = setTimeout(setWasDark, FREEZE_DELAY, isDark);
      return () => clearTimeout(timer);
    }
  }, [isHidden, isDark]);

  const isFrozen = isHidden && wasDark === isDark;
  return (
    <FreezeFrame isFrozen={isFrozen}>
      <Suspense>
        <Hold isFrozen={isFrozen}>
          <View collapsable={false} style={StyleSheet.absoluteFill}>
            {children}
          </View>
        </Hold>
      </Suspense>
    </FreezeFrame>
  );
}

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
