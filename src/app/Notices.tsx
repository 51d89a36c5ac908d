import { Notification } from '@/components/shell/Notification/Notification';
import { useAppSelector } from '@/hooks/core/store';
import { gates } from '@/state/shell/gates';
import { BlockingLoader, Z_INDEX } from '@/ui/BlockingLoader/BlockingLoader';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';

/** Covers the app while sign-in and account operations run. Whoever shows it must hide it. */
function GlobalLoader() {
  const isVisible = useAppSelector(gates.selectors.selectIsLoaderVisible);
  return isVisible ? (
    <WindowPortal>
      <BlockingLoader isVisible zIndex={Z_INDEX.OVERLAY} />
    </WindowPortal>
  ) : null;
}

/** What lies over everything, the splash too. */
export default function Notices() {
  return (
    <>
      <GlobalLoader />
      <Notification />
    </>
  );
}
