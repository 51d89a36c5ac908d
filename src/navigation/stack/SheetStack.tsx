/*
 * Builds a navigator that draws its first route plainly and each later one in a Sheet. Closing
 * takes two steps: the sheet dispatches a pop, then, once its route is gone, it slides out as a
 * leaving scene until onClosed removes it.
 */
import {
  createNavigatorFactory,
  StackActions,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { useGuardedRouter } from '@/navigation/guard';
import { modal } from '@/state/shell/modal';
import { Layer, Layers } from '@/ui/Layer/Layer';
import { Sheet } from './Sheet';
import type { NavigatorPair } from './types';
import { useScenes } from './useScenes';

/** A stack whose first route fills the screen, and whose others lie over it as sheets. */
function SheetStack({ children }: { children: ReactNode }) {
  // The pop below carries both source and target, so the router takes out that very sheet, not
  // whichever is on top.
  const { state, descriptors, navigation, render } = useNavigationBuilder(
    useGuardedRouter(StackRouter),
    { children },
  );
  const { scenes, remove } = useScenes(state.routes, descriptors);
  // Taken from the routes, not the scenes: leaving scenes come last in that list, and a sheet
  // sliding out must not count as front.
  const front = state.routes.at(-1)?.key;
  const isUnderCard = useAppSelector(modal.selectors.selectIsVisible);
  return render(
    <Layers isCovered={isUnderCard}>
      {scenes.map(({ key, name, content, isLeaving }, position) => (
        <Layer key={key} place={key === front ? 'front' : 'behind'}>
          {position === 0 ? (
            content
          ) : (
            <Sheet
              name={name}
              isOpen={!isLeaving}
              onClose={() =>
                navigation.dispatch({ ...StackActions.pop(), source: key, target: state.key })
              }
              onClosed={() => remove(key)}
            >
              {content}
            </Sheet>
          )}
        </Layer>
      ))}
    </Layers>,
  );
}

export const createSheetStack = (): NavigatorPair => createNavigatorFactory(SheetStack)();
