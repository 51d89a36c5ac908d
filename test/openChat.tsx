import { SocketProvider } from '@/app/SocketProvider';
import { useSocket } from '@/hooks/shell/socket';
import ChatScreen from '@/screens/messages/Chat';
import { openScreen } from './openScreen';

let socket: ReturnType<typeof useSocket> = {};

const Chat = () => {
  socket = useSocket();
  return <ChatScreen />;
};

/** The chat under the app's socket provider. No socket is opened: the test says when there is one. */
export const openChat = async (options: Parameters<typeof openScreen>[1]) => {
  const app = await openScreen(
    <SocketProvider>
      <Chat />
    </SocketProvider>,
    { route: 'Chat', ...options },
  );
  return { ...app, setIsConnected: (is: boolean) => socket.setIsConnected?.(is) };
};
