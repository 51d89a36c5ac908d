import { useRef } from 'react';
import { type TextInputInstance, View } from 'react-native';
import type { PostId } from '@/api/records/posts';
import { getHitSlop } from '@/config/constants';
import { INPUT_SECTION_PADDING } from '@/config/layout';
import { dividerHeight } from '@/config/screen';
import { useOnChange } from '@/hooks/core/lifecycle';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { SemiBoldText } from '@/ui/Text/Text';
import { type Composer, useOnSendComment } from '../composer/hooks';
import {
  appendMentionSign,
  concatText,
  findEdit,
  MAX_COMMENT_TEXT_LENGTH,
} from '../composer/inputState';
import { useIosLayoutAnimation } from '../useIosLayoutAnimation';
import { SpanInput } from './SpanInput';

const hitSlop = getHitSlop(4);

const MentionIcon = () => (
  <SemiBoldText fontSize={18} color={useTheme(COLORS.grey6, COLORS.grey18)}>
    @
  </SemiBoldText>
);

const SendIcon = () => <Icon name="send" size={24} color={COLORS.primary} />;

export function CommentInputBar(props: Composer & { postId: PostId }) {
  const { inputState, setInputState } = props;
  const styles = useStyles();
  const field = useRef<TextInputInstance>(null);
  const send = useOnSendComment(props);
  const isMessageEmpty = inputState.text === '';
  useIosLayoutAnimation(isMessageEmpty);

  // In a browser the click on a suggestion takes the focus away.
  useOnChange(inputState, previous => {
    if (previous.activeMention && inputState.mentions.length > previous.mentions.length) {
      field.current?.focus();
    }
  });

  const edit = (text: string) => {
    const next = concatText(findEdit(inputState.text, text), inputState);
    setInputState(next);
    return next !== inputState;
  };
  const startMention = () => {
    setInputState(appendMentionSign(inputState));
    field.current?.focus();
  };
  return (
    <View style={styles.section}>
      <View style={styles.box}>
        <SpanInput
          ref={field}
          text={inputState.text}
          nodes={inputState.textInputNodes}
          onEdit={edit}
          onSubmitEditing={() => !isMessageEmpty && send()}
          maxLength={MAX_COMMENT_TEXT_LENGTH}
          placeholder={t('chat.tapHere')}
          placeholderTextColor={useTheme(COLORS.grey6, COLORS.dimmedText)}
          selectionColor={useTheme(COLORS.selectionTextInput, COLORS.white)}
          accessibilityLabel={t('comments.controls.field')}
          testID={ACCESSIBILITY.CommentInput}
        />
        <IconButton
          Icon={MentionIcon}
          accessibilityLabel={t('comments.controls.mention')}
          testID={ACCESSIBILITY.CommentMentionButton}
          hitSlop={hitSlop}
          onPress={startMention}
          style={styles.button}
        />
        {!isMessageEmpty && (
          <IconButton
            Icon={SendIcon}
            accessibilityLabel={t('comments.controls.send')}
            testID={ACCESSIBILITY.CommentSendButton}
            hitSlop={hitSlop}
            onPress={send}
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
}

const useStyles = createStyles({
  section: {
    padding: INPUT_SECTION_PADDING,
    borderTopWidth: dividerHeight,
    borderColor: setTheme(COLORS.grey2, COLORS.grey9),
  },
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    paddingLeft: 16,
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: setTheme(COLORS.grey3, COLORS.grey23),
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 34, height: 42 },
});
