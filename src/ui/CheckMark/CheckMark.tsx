import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';

const SIZE = 20;

type Props = {
  checked: boolean;
  /** The colour of a ticked box. */
  rectFill?: string;
  /** The colour of the tick. */
  pathFill?: string;
  /** The colour inside an empty box. */
  fill?: string;
  /** The colour of the edge. By default a ticked box has one of its own colour. */
  stroke?: string;
};

/** The square that is ticked or empty. */
export function CheckMark({
  checked,
  rectFill = COLORS.primary,
  pathFill = COLORS.white,
  fill,
  stroke,
}: Props) {
  const ownFill = useTheme(COLORS.white, COLORS.grey32);
  const ownStroke = useTheme(COLORS.grey4, COLORS.grey5);
  const colors = checked
    ? { backgroundColor: rectFill, borderColor: stroke ?? rectFill }
    : { backgroundColor: fill ?? ownFill, borderColor: stroke ?? ownStroke };
  return (
    <View aria-hidden style={[styles.box, colors]}>
      {checked && <Icon name="tick" size={16} color={pathFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 5,
  },
});
