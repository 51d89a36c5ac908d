import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';

type Insets = { top: number; bottom: number; left: number; right: number };

const NONE: Insets = { top: 0, bottom: 0, left: 0, right: 0 };
const SIDES = ['top', 'bottom', 'left', 'right'] as const;

const InsetsContext = createContext(NONE);

/** The insets of a phone's browser for its notch and bars, which only CSS `env()` exposes. */
const measure = (): Insets => {
  const probe = document.createElement('div');
  probe.style.cssText = `position:fixed;visibility:hidden;${SIDES.map(
    side => `padding-${side}:env(safe-area-inset-${side})`,
  ).join(';')}`;
  document.body.append(probe);
  const style = getComputedStyle(probe);
  const insets = Object.fromEntries(
    SIDES.map(side => [side, Number.parseFloat(style.getPropertyValue(`padding-${side}`)) || 0]),
  ) as Insets;
  probe.remove();
  return insets;
};

export function SafeAreaProvider({ children }: { children?: ReactNode }) {
  const [insets, setInsets] = useState(NONE);
  useEffect(() => {
    const update = () => {
      const next = measure();
      setInsets(before => (SIDES.every(side => before[side] === next[side]) ? before : next));
    };
    // Measured after the first render, since measuring forces a layout.
    const first = requestAnimationFrame(update);
    window.addEventListener('resize', update);
    return () => {
      cancelAnimationFrame(first);
      window.removeEventListener('resize', update);
    };
  }, []);
  return <InsetsContext value={insets}>{children}</InsetsContext>;
}

export const useSafeAreaInsets = () => useContext(InsetsContext);
