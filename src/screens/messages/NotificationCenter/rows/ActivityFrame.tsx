import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ACTIVITY_HEIGHT } from '@/config/notificationActivities';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';

type Props = {
  read: boolean;
  /** What the row says, for screen readers: they pass over its plain texts. */
  sentence: readonly (string | undefined)[];
  /** Without it the row can't be pressed. */
  onPress?: () => void;
  picture: ReactNode;
  right: ReactNode;
  /** The lines of text. */
  children: ReactNode;
};

/** The row's own button lies behind its content: a button inside another is lost to screen readers. */
export function ActivityFrame({ read, sentence, onPress, picture, right, children }: Props) {
  const styles = useStyles();
  const label = [!read && t('notificationCenter.unread'), ...sentence].filter(Boolean).join(', ');
  return (
    <View style={[styles.row, !read && styles.unreadRow]}>
      <Pressable
        role="button"
        aria-label={label}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      />
      {!read && <View testID="unreadDot" style={styles.dot} />}
      {picture}
      <View style={styles.lines}>{children}</View>
      {right}
    </View>
  );
}

const useStyles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ACTIVITY_HEIGHT,
    paddingLeft: 16,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: setTheme(COLORS.grey3, COLORS.grey29),
  },
  unreadRow: { paddingLeft: 5 },
  pressed: { backgroundColor: setTheme(COLORS.lighterGray, COLORS.grey22) },
  dot: { width: 6, height: 6, marginRight: 5, borderRadius: 3, backgroundColor: COLORS.primary },
  lines: { flex: 1, marginLeft: 12, marginRight: 8, pointerEvents: 'box-none' },
});
