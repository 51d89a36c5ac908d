import { View } from 'react-native';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { comment } from '@/state/comments/comment';
import { comments } from '@/state/comments/comments';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { RegularText } from '@/ui/Text/Text';

/** Names whom the next comment answers. */
export function ReplyingToBar() {
  const styles = useStyles();
  const color = useTheme(COLORS.grey8, COLORS.grey18);
  const target = useAppSelector(comment.selectors.selectActiveReplyToId);
  const authorName = useAppSelector(
    state => comments.selectors.selectAuthorDisplayName(state, target) ?? '',
  );
  const setTarget = useAction(comment.creators.setActiveReplyToId);
  return target ? (
    <View style={styles.bar}>
      <RegularText
        accessibilityLiveRegion="polite"
        numberOfLines={1}
        fontSize={12}
        color={color}
        style={styles.text}
      >
        {t('comments.replyingTo', { authorName })}
      </RegularText>
      <IconButton
        Icon={CloseIcon}
        iconSize={16}
        fill={color}
        accessibilityLabel={t('comments.controls.cancelReply')}
        onPress={() => setTarget(null)}
      />
    </View>
  ) : null;
}

const useStyles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 40,
    paddingLeft: 16,
    paddingRight: 22,
    backgroundColor: setTheme(COLORS.grey46, COLORS.grey39),
  },
  text: { flex: 1 },
});
