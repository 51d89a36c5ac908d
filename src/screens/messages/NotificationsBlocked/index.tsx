import { useNavigation } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { permissionService } from '@/platform/permissions';
import { NotificationsBlockedView } from './NotificationsBlockedView';

/** Leads somebody who blocked notifications to where they can allow them. */
export default function NotificationsBlocked() {
  const { goBack } = useNavigation();
  const close = useCallbackOnce(goBack);
  const enable = useCallbackOnce(() => {
    close();
    permissionService.openSettings();
  });
  return <NotificationsBlockedView onEnable={enable} onLater={close} />;
}
