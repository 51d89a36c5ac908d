import { Pressable } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { useFieldLabel } from '@/ui/Field/label';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = { selected: string; onPress: () => void; testID?: string };

/** Shows what is chosen, and opens its picker. */
export function SelectedSizesBox({ selected, onPress, testID }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      accessibilityLabel={[useFieldLabel(), selected].filter(Boolean).join(': ')}
      onPress={onPress}
      testID={testID}
      style={styles.box}
    >
      <SemiBoldText numberOfLines={1} style={styles.text}>
        {selected}
      </SemiBoldText>
      <Icon name="chevronRight2" size={20} color={useTheme(COLORS.dark, COLORS.white)} />
    </Pressable>
  );
}

const useStyles = createStyles({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.lightGray, COLORS.grey17),
  },
  text: { flex: 1 },
});
