import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChatMessageRecord } from '@/api/records/messages';
import { MESSAGE_TYPES } from '@/hooks/messages/constants';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { format } from '@/utils/dateTexts';
import { MessageText } from './MessageText';
import { PhotoMessage } from './PhotoMessage';
import { TimeText } from './TimeText';

type Look = { fill: string; textColor: string; timeColor: string };

const OWN: Look = { fill: COLORS.primary, textColor: COLORS.white, timeColor: COLORS.lightGray };
const THEIRS: Look = { fill: COLORS.grey3, textColor: COLORS.black, timeColor: COLORS.grey5 };
const THEIRS_DARK: Look = { fill: COLORS.grey22, textColor: COLORS.white, timeColor: COLORS.white };

const TextMessage = ({
  text,
  time,
  fill,
  textColor,
  timeColor,
}: Look & { text?: string; time: string }) => (
  <View style={[styles.bubble, { backgroundColor: fill }]}>
    <MessageText text={text} textColor={textColor} />
    <TimeText color={timeColor}>{time}</TimeText>
  </View>
);

/** One message: the customer's on the right, the stylist's on the left. */
export const MessageBubble = memo(function MessageBubble({
  item = {},
}: {
  item?: Partial<ChatMessageRecord>;
}) {
  const { content, fromCustomer, messageType, metadata, createdAt = '' } = item;
  const theirs = useTheme(THEIRS, THEIRS_DARK);
  const time = format(createdAt, 'HH:mm');
  return (
    <View style={[styles.message, fromCustomer && styles.own]}>
      {messageType === MESSAGE_TYPES.photo ? (
        <PhotoMessage uri={content ?? ''} metadata={metadata} time={time} />
      ) : (
        <TextMessage text={content} time={time} {...(fromCustomer ? OWN : theirs)} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  message: { alignItems: 'flex-start', paddingVertical: 8 },
  own: { alignItems: 'flex-end' },
  bubble: { maxWidth: '80%', paddingHorizontal: 16, paddingTop: 8, borderRadius: 8 },
});
