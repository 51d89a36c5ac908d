import { type StyleProp, View, type ViewStyle } from 'react-native';
import { dividerHeight } from '@/config/screen';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';

/** The line between two rows. */
export function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[useStyles().line, style]} />;
}

/** A divider with room above and below, for rows without padding. */
export function Separator() {
  return <Divider style={useStyles().spaced} />;
}

const useStyles = createStyles({
  line: {
    alignSelf: 'stretch',
    height: dividerHeight,
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey24),
  },
  spaced: { marginVertical: 16 },
});
