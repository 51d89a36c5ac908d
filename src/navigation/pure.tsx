import { type ComponentType, memo } from 'react';

/**
 * The component as a route shows it: it gets nothing from its navigator, so it re-renders only for
 * its own reasons. What it was opened with it reads through the navigation hooks.
 */
export const pure = (Screen: ComponentType) => {
  const Route = () => <Screen />;
  return memo(Route, () => true);
};
