/*
 * Checks that useScenes does not bring back a leaving scene when it is removed at an awkward
 * moment, between a render and its passive effects.
 */
import { renderHook } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { useScenes } from './useScenes';

const descriptor = { options: {}, render: () => null };
const descriptors = { cart: descriptor, order: descriptor };

test('a scene whose way out ends between a render and its effects stays gone', () => {
  const { result, rerender } = renderHook(
    ({ keys, ended }: { keys: string[]; ended?: string }) => {
      const routes = keys.map(key => ({ key, name: key }));
      const { scenes, remove } = useScenes(routes, descriptors);
      // Layout effects run before passive ones, so remove is called before the hook's own effect
      // stores this render's scenes, with order still among them.
      useLayoutEffect(() => (ended ? remove(ended) : undefined), [ended, remove]);
      return scenes.map(({ key }) => key);
    },
    { initialProps: { keys: ['cart', 'order'] } },
  );
  rerender({ keys: ['cart'] });
  expect(result.current).toEqual(['cart', 'order']);
  rerender({ keys: ['cart'], ended: 'order' });
  expect(result.current).toEqual(['cart']);
  rerender({ keys: ['cart'] });
  expect(result.current).toEqual(['cart']);
});
