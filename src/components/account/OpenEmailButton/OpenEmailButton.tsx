import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { openInbox } from '@/platform/mailApp';
import { Button } from '@/ui/Button/Button';

/** Opens the mail app, for the e-mail that was just sent. */
export function OpenEmailButton() {
  const { show } = useNotification();
  const open = async () => {
    const { kind } = await openInbox();
    if (kind === 'noMailApp') {
      show({ title: t('orders.errorNoEmailApp') });
    }
  };
  return (
    <Button size="large" onPress={open}>
      {t('openEmail.button')}
    </Button>
  );
}
