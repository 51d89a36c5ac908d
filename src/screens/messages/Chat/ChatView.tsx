import { StyleSheet } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ChatComposer } from './ChatComposer';
import { MessagesList } from './MessagesList';

export function ChatView({ title }: { title: string }) {
  return (
    <ScreenHeader title={title} headerLeft={BackButton}>
      <KeyboardAvoidingView bottomInset={useLayout().bottomInset} style={styles.screen}>
        <MessagesList />
        <ChatComposer />
      </KeyboardAvoidingView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
