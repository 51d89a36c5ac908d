import { useEffect, useState } from 'react';

/** True from so many milliseconds after the mount on. */
export const useHasWaited = (milliseconds: number) => {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setHasWaited, milliseconds, true);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return hasWaited;
};
