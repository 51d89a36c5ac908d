import { IS_ANDROID } from '@/config/build';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { notificationCenterMarkAllAsRead } from '@/state/messages/notificationMarks';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ActivityList } from './ActivityList';
import { useHandleCommentsDeeplink } from './useNavigateToComments';

const useMarkAllRead = (): (() => void) =>
  useAction(notificationCenterMarkAllAsRead.creators.fetch);

/** On Android it also marks what came while the screen was open. */
function MarkingBackButton() {
  const markAllRead = useMarkAllRead();
  return <BackButton onPress={IS_ANDROID ? markAllRead : undefined} backOnPress />;
}

/** What happened around the customer. The app-wide services keep its first page fresh. */
export default function NotificationCenter() {
  useHandleCommentsDeeplink();
  useMountEffect(useMarkAllRead());
  return (
    <ScreenHeader title={t('notificationCenter.title')} headerLeft={MarkingBackButton}>
      <ActivityList />
    </ScreenHeader>
  );
}
