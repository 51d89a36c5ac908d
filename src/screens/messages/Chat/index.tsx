import { StyleSheet } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { stylist } from '@/state/messages/stylist';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ChatComposer } from './ChatComposer';
import { MessagesList } from './MessagesList';

/** The customer's conversation with their stylist. */
export default function ChatScreen() {
  const stylistName = useAppSelector(stylist.selectors.selectStylistName);
  return (
    <ScreenHeader
      title={stylistName ? t('chat.chatWith', { stylistName }) : t('chat.titleDefault')}
      headerLeft={BackButton}
    >
      <KeyboardAvoidingView bottomInset={useLayout().bottomInset} style={styles.screen}>
        <MessagesList />
        <ChatComposer />
      </KeyboardAvoidingView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
