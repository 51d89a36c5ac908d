import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { invite } from '@/state/social/invite';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { InviteScreenList } from './InviteScreenList';

/** Where the customer finds people to follow, answers requests and brings friends. */
export default function Invite() {
  const setSearchValue = useAction(invite.creators.setSearchValue);
  useUnmountEffect(() => setSearchValue(null));
  return (
    <ScreenHeader title={t('invite.title')} headerLeft={BackButton}>
      <InviteScreenList />
    </ScreenHeader>
  );
}
