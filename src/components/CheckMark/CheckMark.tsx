import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Icon/Icon';
import { COLORS } from '@/theme/colors';

const SIZE = 20;

type Props = {
  checked: boolean;
  /** The square and the tick of a checked box. */
  rectFill?: string;
  pathFill?: string;
  /** The inside and the edge of an empty box. */
  fill?: string;
  stroke?: string;
};

/** The square that is ticked or empty. */
export function CheckMark({
  checked,
  rectFill = COLORS.primary,
  pathFill = COLORS.white,
  fill = COLORS.white,
  stroke = COLORS.grey4,
}: Props) {
  const colors = checked
    ? { backgroundColor: rectFill, borderColor: rectFill }
    : { backgroundColor: fill, borderColor: stroke };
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
