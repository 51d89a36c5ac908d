import { View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useDarkTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = {
  label: string;
  active: boolean;
  onPress: () => void;
  fontSize?: number;
  testID?: string;
};

/** One option of a wrapping grid. It takes a third of the row. */
export function OptionChip({ label, active, onPress, fontSize = 12, testID }: Props) {
  const styles = useStyles();
  const borderStyle = useDarkTheme() && !active ? 'dashed' : 'solid';
  return (
    <CheckTouchable
      role="checkbox"
      checked={active}
      onPress={onPress}
      testID={testID}
      style={styles.cell}
    >
      <View style={[styles.chip, active && styles.activeChip, { borderStyle }]}>
        <SemiBoldText fontSize={fontSize} numberOfLines={1}>
          {label}
        </SemiBoldText>
        {active && <Icon name="check" size={12} color={COLORS.primary} style={styles.check} />}
      </View>
    </CheckTouchable>
  );
}

const useStyles = createStyles({
  cell: { width: '33.33%', height: 48, padding: 4 },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.grey3, COLORS.grey5),
  },
  activeChip: { borderColor: COLORS.primary },
  check: { position: 'absolute', right: 10 },
});
