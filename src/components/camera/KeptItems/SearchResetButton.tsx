/*
 * Draws a small round cross button that reports a press through `onPressReset` and leaves the
 * clearing to its caller.
 */
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

const Cross = () => (
  <Icon name="closeBold" size={12} color={useTheme(COLORS.grey5, COLORS.grey37)} />
);

export function SearchResetButton({ onPressReset }: { onPressReset: () => void }) {
  return (
    <IconButton
      Icon={Cross}
      accessibilityLabel={t('filters.reset')}
      testID={TEST_IDS.searchInputReset}
      onPress={onPressReset}
      style={useStyles().button}
    />
  );
}

/**
 * The 12-point cross with 2 of padding and 1 of border on each side comes to 18, and the radius of
 * 9 is half of that.
 */
const useStyles = createStyles({
  button: {
    padding: 2,
    borderWidth: 1,
    borderRadius: 9,
    borderColor: setTheme(COLORS.grey3, COLORS.grey9),
  },
});
