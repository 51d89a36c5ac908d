import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { stylist } from '@/state/messages/stylist';
import { ChatView } from './ChatView';

/** The customer's conversation with their stylist. */
export default function ChatScreen() {
  const stylistName = useAppSelector(stylist.selectors.selectStylistName);
  return (
    <ChatView title={stylistName ? t('chat.chatWith', { stylistName }) : t('chat.titleDefault')} />
  );
}
