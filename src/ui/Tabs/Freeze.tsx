import { type ReactNode, Suspense, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FreezeFrame } from './FreezeFrame';

import { FREEZE_DELAY } from './freezeDelay';

const NEVER = new Promise<never>(() => {});

const Hold = ({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) =>
  isFrozen ? use(NEVER) : children;

/**
 * Stops rendering what is hidden, and keeps its state. Its effects stay subscribed and catch up when
 * it shows again; its refs are empty and its layout effects undone meanwhile.
 */
export function Freeze({ isHidden, children }: { isHidden: boolean; children: ReactNode }) {
  const [hasSettled, setHasSettled] = useState(false);
  useEffect(() => {
    if (!isHidden) {
      setHasSettled(false);
      return;
    }
    const timer = setTimeout(setHasSettled, FREEZE_DELAY, true);
    return () => clearTimeout(timer);
  }, [isHidden]);

  const isFrozen = isHidden && hasSettled;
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
