/*
 * Shows a list of options in a sheet and reports the choice through a callback taken from the
 * navigation parameters. The initial value is copied into local state, and both modes are reduced
 * to one array of chosen values that decides which rows are ticked. A press in single mode reports
 * the value and closes the sheet; in multiple mode it builds a new array, keeps it and reports it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { screenHeight } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { SheetScrollView } from '@/platform/pan/SheetScrollView';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';

/**
 * Used as the line height of the label, which is held to one line, so it sets the height of the
 * row's text.
 */
const OPTION_HEIGHT = 48;

/** The list of a select field. With several choices it stays open, and reports each change. */
export default function SelectOptionsModal() {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const { goBack } = useNavigation();
  const options = useNavigationParam('SelectOptionsModal', 'options', []);
  const isMultiple = useNavigationParam('SelectOptionsModal', 'multiple') === true;
  const onChange = useNavigationParam('SelectOptionsModal', 'onChange') as
    | ((value: unknown) => void)
    | undefined;
  // The parameter only seeds the state. Later changes live here, so the sheet does not need the
  // caller to send the new value back.
  const [selection, setSelection] = useState(useNavigationParam('SelectOptionsModal', 'value'));

  // In single mode the value is wrapped, even when it is undefined. In multiple mode anything
  // other than an array counts as nothing chosen, so a missing value is accepted.
  const chosen: readonly unknown[] = !isMultiple
    ? [selection]
    : Array.isArray(selection)
      ? selection
      : [];
  // In single mode the state is left alone, since the sheet is on its way out.
  const press = (value: unknown) => {
    if (!isMultiple) {
      onChange?.(value);
      goBack();
      return;
    }
    // Builds a new array each time, so neither the caller's array nor one already reported is
    // changed. With ['a'], pressing 'b' gives ['a', 'b'], in order of pressing; pressing 'a' next
    // gives ['b']. Objects would match by identity, not by content.
    const next = chosen.includes(value)
      ? chosen.filter(other => other !== value)
      : [...chosen, value];
    setSelection(next);
    onChange?.(next);
  };

  return (
    <BottomSheetModal style={styles.sheet}>
      <View style={styles.handle} />
      <SheetScrollView
        bounces={false}
        style={styles.list}
        contentContainerStyle={{ paddingBottom: bottomInset + 16 }}
      >
        {options.map(({ value, label }) => (
          <Option
            key={`${label} ${String(value)}`}
            label={label}
            isSelected={chosen.includes(value)}
            isMultiple={isMultiple}
            onPress={() => press(value)}
          />
        ))}
      </SheetScrollView>
    </BottomSheetModal>
  );
}

type OptionProps = {
  label: string;
  isSelected: boolean;
  isMultiple: boolean;
  onPress: () => void;
};

/**
 * A chosen row is disabled only in single mode; with several choices it must stay pressable, as
 * that is how a choice is taken back.
 */
function Option({ label, isSelected, isMultiple, onPress }: OptionProps) {
  const styles = useStyles();
  const color = useTheme(COLORS.dark, COLORS.white);
  return (
    <CheckTouchable
      role={isMultiple ? 'checkbox' : 'radio'}
      checked={isSelected}
      disabled={isSelected && !isMultiple}
      onPress={onPress}
      style={[styles.option, isSelected && styles.selected]}
    >
      {isSelected && <Icon name="tick" size={24} color={color} style={styles.tick} />}
      <RegularText numberOfLines={1} color={color} style={styles.label}>
        {label}
      </RegularText>
    </CheckTouchable>
  );
}

const useStyles = createStyles({
  sheet: {
    maxHeight: screenHeight / 2,
    paddingTop: 16,
    paddingHorizontal: 0,
    // The list runs to the edge of the screen.
    paddingBottom: 0,
    backgroundColor: setTheme(COLORS.grey2, COLORS.background),
  },
  handle: {
    width: 48,
    height: 4,
    marginBottom: 24,
    borderRadius: 4,
    backgroundColor: COLORS.grey21,
  },
  list: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  option: { justifyContent: 'center', paddingLeft: 40, paddingRight: 20 },
  selected: { backgroundColor: setTheme(COLORS.lighterGray, COLORS.transparent) },
  tick: { position: 'absolute', left: 8 },
  label: { lineHeight: OPTION_HEIGHT },
});
