import { useState } from 'react';
import { Platform, View } from 'react-native';
import { INPUT_SECTION_PADDING } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useSocket } from '@/hooks/shell/socket';
import { trackMessageSent } from '@/hooks/shell/tracking';
import { t } from '@/i18n/t';
import { chat } from '@/state/messages/chat';
import { chatOutbox } from '@/state/messages/chatOutbox';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Loader } from '@/ui/Loader/Loader';
import { Input } from '@/ui/TextInput/Input';
import { ChatPhotoButton } from './ChatPhotoButton';

const trimStart = (text: string) => text.trimStart();

const SendIcon = ({ fill = COLORS.primary }: { fill?: string }) => (
  <Icon name="send" size={24} color={fill} />
);

/**
 * The bar at the bottom. Its field grows with the text, and the Return key adds a line. What is sent
 * goes over the socket, and the list shows it once the server has echoed it. What got lost on the way
 * comes back into the field as soon as that is empty.
 */
export function ChatComposer() {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const context = useNavigationParam('Chat', 'context');
  const { sendMessage, isConnected = false, isSocketSending = false } = useSocket();
  const getState = useGetState();
  const [add, dropLost] = useActions([chatOutbox.creators.add, chatOutbox.creators.dropLost]);
  const lost = useAppSelector(chatOutbox.selectors.selectLostText);
  const [written, setWritten] = useState('');
  const message = written || lost;
  const write = (text: string) => {
    if (!written) {
      dropLost();
    }
    setWritten(text);
  };
  const send = () => {
    // The connection may have dropped since the last render: the text then stays.
    if (sendMessage?.(message)) {
      write('');
      add({ text: message, after: chat.selectors.selectNewestTime(getState()) });
      trackMessageSent({ context, messageLength: message.length });
    }
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottomInset + INPUT_SECTION_PADDING }]}>
      <View style={styles.box}>
        <View style={styles.button}>
          <ChatPhotoButton />
        </View>
        <Input
          value={message}
          onChangeText={write}
          multiline
          autoCorrect
          autoCapitalize="sentences"
          normalize={trimStart}
          placeholder={t('chat.tapHere')}
          accessibilityLabel={t('chat.tapHere')}
          style={styles.field}
          inputStyle={styles.text}
        />
        <View style={styles.button}>
          {isSocketSending ? (
            <Loader color={COLORS.darkShadow} />
          ) : (
            message.trimStart() !== '' && (
              <IconButton
                Icon={SendIcon}
                fill={isConnected ? COLORS.primary : COLORS.darkShadow}
                accessibilityLabel={t('chat.send')}
                disabled={!isConnected}
                onPress={send}
              />
            )
          )}
        </View>
      </View>
    </View>
  );
}

const line = setTheme(COLORS.grey3, COLORS.grey29);

const useStyles = createStyles({
  bar: {
    padding: INPUT_SECTION_PADDING,
    borderTopWidth: 1,
    borderColor: line,
    backgroundColor: setTheme(COLORS.lighterGray, COLORS.background),
  },
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    columnGap: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 25,
    borderColor: line,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  button: { paddingBottom: 13 },
  field: { flex: 1, paddingTop: 0, paddingBottom: 0, paddingHorizontal: 0, borderWidth: 0 },
  text: {
    maxHeight: 200,
    paddingVertical: 15,
    paddingHorizontal: 5,
    lineHeight: 19,
    ...Platform.select({ web: { fieldSizing: 'content' } }),
  },
});
