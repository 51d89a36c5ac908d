import { t } from '@/i18n/t';
import { presentAlert } from './present';
import type { AlertButton } from './types';

export type { AlertButton };

/**
 * Up to three buttons; "OK" when there are none. Dismissing the alert presses its cancel button or
 * its only one. With neither it can't be dismissed.
 */
export const showAlert = (
  title: string,
  message?: string,
  buttons: readonly AlertButton[] = [{ text: t('alertConfirmation.ok') }],
) => {
  const wayOut =
    buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
  presentAlert({ title, message, buttons, onDismiss: wayOut && (() => wayOut.onPress?.()) });
};

type Question = {
  title: string;
  message?: string;
  confirmText?: string;
  cancelText?: string;
  isDestructive?: boolean;
};

/** Whether the customer agrees. Dismissing the alert is a no. */
export const askToConfirm = ({
  title,
  message,
  confirmText = t('alertConfirmation.ok'),
  cancelText = t('alertConfirmation.cancel'),
  isDestructive = false,
}: Question) =>
  new Promise<boolean>(answer =>
    showAlert(title, message, [
      { text: cancelText, style: 'cancel', onPress: () => answer(false) },
      {
        text: confirmText,
        style: isDestructive ? 'destructive' : 'default',
        onPress: () => answer(true),
      },
    ]),
  );
