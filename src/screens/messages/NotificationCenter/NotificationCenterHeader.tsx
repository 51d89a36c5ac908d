import type { ReactNode } from 'react';
import { IS_ANDROID } from '@/config/build';
import { t } from '@/i18n/t';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { useMarkAllRead } from './useMarkAllRead';

/** On Android it also marks what came while the screen was open. */
function NotificationCenterBackButton() {
  const markAllRead = useMarkAllRead();
  return <BackButton onPress={IS_ANDROID ? markAllRead : undefined} backOnPress />;
}

export function NotificationCenterHeader({ children }: { children: ReactNode }) {
  return (
    <ScreenHeader title={t('notificationCenter.title')} headerLeft={NotificationCenterBackButton}>
      {children}
    </ScreenHeader>
  );
}
