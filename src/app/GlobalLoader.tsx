import { BlockingLoader, Z_INDEX } from '@/components/BlockingLoader/BlockingLoader';
import { WindowPortal } from '@/components/WindowPortal/WindowPortal';
import { useAppSelector } from '@/hooks/store';
import { gates } from '@/state/shell/gates';

/** Covers the app while sign-in and account operations run. Whoever raises it must lower it. */
export function GlobalLoader() {
  const isVisible = useAppSelector(gates.selectors.selectIsLoaderVisible);
  return isVisible ? (
    <WindowPortal>
      <BlockingLoader isVisible zIndex={Z_INDEX.OVERLAY} />
    </WindowPortal>
  ) : null;
}
