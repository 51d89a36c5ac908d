import type { Page } from '@playwright/test';

type Fiber = {
  ref?: { getRootState?: unknown; navigate?: (name: string, params?: object) => void } | null;
  child?: Fiber | null;
  sibling?: Fiber | null;
};

/** Opens a screen as the app's own code does, for tests that are not about the way there. */
export const openRoute = (page: Page, name: string, params?: object) =>
  page.evaluate(
    ([routeName, routeParams]) => {
      const root = document.getElementById('root') as unknown as Record<string, Fiber>;
      const key = Object.keys(root).find(property => property.startsWith('__reactContainer$'));
      const waiting = [root[key ?? '']];
      while (waiting.length > 0) {
        const fiber = waiting.pop();
        if (fiber?.ref?.getRootState && fiber.ref.navigate) {
          fiber.ref.navigate(routeName, routeParams);
          return;
        }
        waiting.push(...[fiber?.sibling, fiber?.child].flatMap(next => next ?? []));
      }
      throw new Error('The app has no navigation yet');
    },
    [name, params] as const,
  );
