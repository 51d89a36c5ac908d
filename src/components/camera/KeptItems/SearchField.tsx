/*
 * Wraps the shared input in the look of a search box, with an icon on the left and a round reset
 * button. The text belongs to the caller, and `isLoading` only swaps the glass for a spinner, so
 * typing can go on during a search.
 */
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Loader } from '@/ui/Loader/Loader';
import { Input } from '@/ui/TextInput/Input';

const ICON_SIZE = 22;

/**
 * The spinner has the glass's layout size but is scaled to 0.75, so it is drawn at 16.5 of 22. A
 * transform leaves the layout alone, and the text does not shift when the icons change places.
 */
const Spinner = () => <Loader size={ICON_SIZE} style={useStyles().spinner} />;
const Glass = () => <Icon name="search" size={ICON_SIZE} color={COLORS.grey5} />;

const Cross = () => (
  <Icon name="closeBold" size={12} color={useTheme(COLORS.grey5, COLORS.grey37)} />
);

/**
 * Translates the `onClick` that the input hands over into the button's `onPress`. Like the icons,
 * it is declared at module level: a component created during render would be mounted anew each
 * time.
 */
const ResetButton = ({ onClick }: { onClick: () => void }) => (
  <IconButton
    Icon={Cross}
    accessibilityLabel={t('filters.reset')}
    testID={TEST_IDS.searchInputReset}
    onPress={onClick}
    style={useStyles().reset}
  />
);

type Props = { value: string; onChangeText: (text: string) => void; isLoading: boolean };

/** The search field above a list in a sheet. */
export function SearchField({ value, onChangeText, isLoading }: Props) {
  const styles = useStyles();
  return (
    <Input
      value={value}
      onChangeText={onChangeText}
      placeholder={t('invite.searchPlaceholder')}
      placeholderTextColor={COLORS.grey5}
      accessibilityLabel={t('invite.searchPlaceholder')}
      returnKeyType="search"
      LeftIcon={isLoading ? Spinner : Glass}
      hasResetButton
      ResetButton={ResetButton}
      testID={TEST_IDS.searchInput}
      style={styles.box}
      inputStyle={styles.text}
    />
  );
}

/**
 * A radius of 54 is more than half of the height of 40, so the box ends in half circles.
 */
const useStyles = createStyles({
  box: {
    height: 40,
    marginHorizontal: 16,
    marginBottom: 16,
    borderWidth: 1,
    borderRadius: 54,
    borderColor: setTheme(COLORS.lightGray, COLORS.grey21),
    backgroundColor: COLORS.transparent,
  },
  text: { marginLeft: 8, fontSize: 12 },
  spinner: { transform: [{ scale: 0.75 }] },
  reset: {
    padding: 2,
    borderWidth: 1,
    borderRadius: 9,
    borderColor: setTheme(COLORS.grey3, COLORS.grey9),
  },
});
