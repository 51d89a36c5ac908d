import { useState } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';

/** Whether the refresh wheel turns: never for a load that was under way when the list appeared. */
export const useRefreshing = (isLoading: boolean, isRefreshing: boolean) => {
  const [hasLoaded, setHasLoaded] = useState(false);
  useOnChange(isLoading, wasLoading => {
    if (wasLoading) {
      setHasLoaded(true);
    }
  });
  return isRefreshing && hasLoaded;
};
