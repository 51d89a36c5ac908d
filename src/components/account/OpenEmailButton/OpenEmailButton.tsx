import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { openInbox } from '@/platform/mailApp';
import { Button } from '@/ui/Button/Button';

/** Leads to the letter that was just sent. */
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
