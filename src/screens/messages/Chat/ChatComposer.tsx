import { useState } from 'react';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSocket } from '@/hooks/shell/socket';
import { trackMessageSent } from '@/hooks/shell/tracking';
import { ChatInput } from './ChatInput';
import { ChatPhotoButton } from './ChatPhotoButton';
import { ChatSendButton } from './ChatSendButton';

/** Sends what is typed over the socket. The list shows it once the server has echoed it. */
export function ChatComposer() {
  const context = useNavigationParam('Chat', 'context');
  const { sendMessage, isConnected = false, isSocketSending = false } = useSocket();
  const [message, setMessage] = useState('');
  const send = () => {
    // The connection may have dropped since the last render: the text then stays.
    if (sendMessage?.(message)) {
      setMessage('');
      trackMessageSent({ context, messageLength: message.length });
    }
  };
  return (
    <ChatInput
      value={message}
      onChangeText={setMessage}
      left={<ChatPhotoButton />}
      right={
        <ChatSendButton
          hasText={message.trimStart() !== ''}
          isConnected={isConnected}
          isSending={isSocketSending}
          onPress={send}
        />
      }
    />
  );
}
