import { View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

export function ChatDaySeparator({ title }: { title: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      <SemiBoldText color={COLORS.darkShadow} style={styles.title}>
        {title}
      </SemiBoldText>
      <View style={styles.line} />
    </View>
  );
}

const useStyles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 48 },
  line: {
    flex: 1,
    height: 1,
    marginVertical: 8,
    backgroundColor: setTheme(COLORS.grey3, COLORS.dimmedWhite),
  },
  title: { marginHorizontal: 26 },
});
