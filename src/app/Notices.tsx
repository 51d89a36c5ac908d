import { Notification } from '@/components/shell/Notification/Notification';
import { GlobalLoader } from './GlobalLoader';

/** What lies over everything, the splash too. */
export default function Notices() {
  return (
    <>
      <GlobalLoader />
      <Notification />
    </>
  );
}
