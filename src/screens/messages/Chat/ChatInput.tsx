import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { INPUT_SECTION_PADDING } from '@/components/comments/inputSection';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Input } from '@/ui/TextInput/Input';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  left: ReactNode;
  right: ReactNode;
};

const trimStart = (text: string) => text.trimStart();

/** The bar at the bottom. Its field grows with the text, and the Return key adds a line. */
export function ChatInput({ left, right, ...field }: Props) {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  return (
    <View style={[styles.bar, { paddingBottom: bottomInset + INPUT_SECTION_PADDING }]}>
      <View style={styles.box}>
        <View style={styles.button}>{left}</View>
        <Input
          {...field}
          multiline
          autoCorrect
          autoCapitalize="sentences"
          normalize={trimStart}
          placeholder={t('chat.tapHere')}
          accessibilityLabel={t('chat.tapHere')}
          style={styles.field}
          inputStyle={styles.text}
        />
        <View style={styles.button}>{right}</View>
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
