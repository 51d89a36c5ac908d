import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useLiveCommented } from '@/hooks/live/tracking';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { liveCommentAdd } from '@/state/live/liveComments';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Input } from '@/ui/TextInput/Input';
import { LiveLikeButton } from '../Hearts/LiveLikeButton';
import { COMMENT_BAR_HEIGHT } from '../layout';
import { createOverlayIcon } from '../overlay/RoundOverlayButton';

type Props = { liveId: string; streamer?: boolean };

const SendIcon = createOverlayIcon('send', 24);

const SendCommentButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    Icon={SendIcon}
    accessibilityLabel={t('liveControls.send')}
    onPress={onPress}
    style={styles.send}
  />
);

const LiveCommentField = ({ liveId, streamer = false }: Props) => {
  const [text, setText] = useState('');
  const addComment = useAction(liveCommentAdd.creators.fetch);
  const isSending = useAppSelector(liveCommentAdd.selectors.selectLoading) === true && text !== '';
  const trackCommented = useLiveCommented(streamer, liveId);
  const canSend = text !== '' && !isSending;
  const send = () => {
    if (canSend) {
      addComment({
        data: { fittingRoomId: liveId, body: text },
        showErrorNotification: true,
        onSuccess: () => setText(now => (now === text ? '' : now)),
      });
      trackCommented(false);
    }
  };
  return (
    <>
      <Input
        value={text}
        onChangeText={setText}
        onSubmitEditing={send}
        autoCorrect
        returnKeyType="send"
        keyboardType={streamer ? 'email-address' : 'default'}
        placeholder={t('stream.saySomething')}
        placeholderTextColor={COLORS.white}
        accessibilityLabel={t('liveControls.comment')}
        hasLoader={isSending}
        style={styles.field}
        inputStyle={styles.text}
      />
      {canSend && <SendCommentButton onPress={send} />}
    </>
  );
};

const LiveCommentBar = ({ liveId, streamer }: Props) => (
  <View style={styles.bar}>
    <View style={[styles.backdrop, { height: COMMENT_BAR_HEIGHT + useLayout().bottomInset }]} />
    <LiveCommentField liveId={liveId} streamer={streamer} />
    <LiveLikeButton liveId={liveId} />
  </View>
);

/** The comment field and the heart button of a show that is on air. */
export function LiveCommentInput(props: Props) {
  return useSelectorFor(live.selectors.selectIsPendingOrTransmission, props.liveId) ? (
    <LiveCommentBar {...props} />
  ) : null;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: COMMENT_BAR_HEIGHT,
    paddingRight: 15,
  },
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    backgroundColor: COLORS.greyOverlay,
  },
  field: { flex: 1, paddingHorizontal: 16, borderWidth: 0, backgroundColor: COLORS.transparent },
  text: { ...textShadow, fontSize: 12, color: COLORS.white },
  send: { marginRight: 16 },
});
