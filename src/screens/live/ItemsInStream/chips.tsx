import { activeOpacity } from '@/config/constants';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { TouchArea } from '@/ui/TouchArea/TouchArea';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';

// The two chips are small and close: each takes taps on its outer side.
const UPPER_SLOP = { top: 16, right: 12, bottom: 4, left: 12 };
const LOWER_SLOP = { top: 4, right: 12, bottom: 16, left: 12 };

type ChipProps = Pick<TouchableOpacityProps, 'style' | 'children'> & {
  slop: typeof UPPER_SLOP;
  onPress: () => void;
};

const Chip = ({ slop, onPress, style, children }: ChipProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    testID={ACCESSIBILITY.ClosetItemMoveToWishList}
    activeOpacity={activeOpacity}
    hitSlop={slop}
    onPress={() => onPress()}
    style={[useStyles().chip, style]}
  >
    {children}
    <TouchArea slop={slop} />
  </TouchableOpacity>
);

export function ActionChip({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Chip slop={LOWER_SLOP} onPress={onPress}>
      <SemiBoldText fontSize={8}>{label}</SemiBoldText>
    </Chip>
  );
}

type SizeProps = { size: string | null | undefined; isInStock: boolean; onPress: () => void };

export function StreamItemSizeButton({ size, isInStock, onPress }: SizeProps) {
  const styles = useStyles();
  const grey = useTheme(COLORS.grey6, COLORS.grey5);
  return (
    <Chip slop={UPPER_SLOP} onPress={onPress} style={[styles.size, !isInStock && styles.soldOut]}>
      <SemiBoldText fontSize={8} color={grey} numberOfLines={1}>
        {size ? `${t('virtualCloset.size')} ` : t('virtualCloset.chooseSize')}
        <SemiBoldText fontSize={8} color={isInStock ? null : COLORS.primary}>
          {size}
        </SemiBoldText>
      </SemiBoldText>
      <Icon
        name="chevronDown"
        size={8}
        color={grey}
        style={[styles.arrow, !size && styles.turned]}
      />
    </Chip>
  );
}

const useStyles = createStyles({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 20,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.grey13, COLORS.grey21),
  },
  size: { paddingLeft: 4, paddingRight: 16, borderWidth: 0.5 },
  soldOut: { borderColor: COLORS.primary },
  arrow: { position: 'absolute', right: 9 },
  turned: { transform: [{ rotate: '180deg' }] },
});
