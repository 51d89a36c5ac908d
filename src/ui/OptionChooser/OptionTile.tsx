import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';

export type Option<Value> = { icon: IconName; value: Value; label: string };

type Props<Value> = {
  option: Option<Value>;
  selected: Value | null | undefined;
  onChangeOption: (value: Value) => void;
  testID?: string;
};

export function OptionTile<Value>({ option, selected, onChangeOption, testID }: Props<Value>) {
  const styles = useStyles();
  const dimmed = useTheme(COLORS.grey5, COLORS.grey21);
  const isChosen = option.value === selected;
  return (
    <CheckTouchable
      role="radio"
      checked={isChosen}
      onPress={() => onChangeOption(option.value)}
      testID={testID}
      style={[styles.tile, isChosen && styles.chosen]}
    >
      <Icon name={option.icon} size={32} color={isChosen ? COLORS.primary : dimmed} />
      <SemiBoldText fontSize={12} color={isChosen ? null : dimmed} style={styles.label}>
        {option.label}
      </SemiBoldText>
    </CheckTouchable>
  );
}

const useStyles = createStyles({
  tile: {
    flex: 1,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: setTheme(COLORS.grey3, COLORS.grey22),
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  chosen: {
    borderColor: setTheme(COLORS.grey2, COLORS.containerBackground),
    backgroundColor: setTheme(COLORS.grey2, COLORS.containerBackground),
  },
  label: { marginTop: 8, textTransform: 'uppercase' },
});
