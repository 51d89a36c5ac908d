import { type ReactNode, useCallback, useEffect, useReducer, useRef } from 'react';

type Route = { key: string; name: string };
type Descriptor<Options> = { options: Options; render(): ReactNode };

export type Scene<Options> = {
  key: string;
  name: string;
  options: Options;
  content: ReactNode;
  /** Gone from the stack, and drawn only until its way out has ended. */
  isLeaving: boolean;
};

/** A stack's routes, and those that have just left it: they are to be seen leaving. */
export const useScenes = <Options>(
  routes: readonly Route[],
  descriptors: Readonly<Record<string, Descriptor<Options>>>,
) => {
  const last = useRef<readonly Scene<Options>[]>([]);
  // Kept apart from `last`, which the effect of an earlier render may still overwrite.
  const gone = useRef<readonly string[]>([]);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const current = routes.flatMap(({ key, name }) => {
    const descriptor = descriptors[key];
    return descriptor
      ? [{ key, name, options: descriptor.options, content: descriptor.render(), isLeaving: false }]
      : [];
  });
  const leaving = last.current
    .filter(scene => !routes.some(({ key }) => key === scene.key))
    .filter(({ key }) => !gone.current.includes(key))
    .map(scene => ({ ...scene, isLeaving: true }));
  const scenes: readonly Scene<Options>[] = [...current, ...leaving];
  useEffect(() => {
    last.current = scenes;
    gone.current = gone.current.filter(key => leaving.some(scene => scene.key === key));
  });

  const remove = useCallback((key: string) => {
    gone.current = [...gone.current, key];
    redraw();
  }, []);
  return { scenes, remove };
};
