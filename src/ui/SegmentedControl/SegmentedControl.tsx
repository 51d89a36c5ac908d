import { type StyleProp, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { useFieldLabel } from '@/ui/Field/label';
import type { FormOption } from '@/ui/Field/option';
import { SemiBoldText } from '@/ui/Text/Text';

type Look = {
  /** The chosen segment is grey. */
  monochromatic?: boolean;
  /** The chosen segment is grey, with its text in the app's colour. Counts before `monochromatic`. */
  colorful?: boolean;
};

type Props<Value> = Look & {
  options: readonly FormOption<Value>[];
  value: Value | null | undefined;
  /** Called for each tap, also for one on the chosen segment. */
  onChange: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

/** A row of equal segments, one of them chosen. */
export function SegmentedControl<Value>({
  options,
  value,
  onChange,
  monochromatic = false,
  colorful = false,
  style,
  accessibilityLabel,
  testID,
}: Props<Value>) {
  const styles = useStyles();
  const label = useFieldLabel();
  const chosenText = useChosenTextColor({ monochromatic, colorful });
  const otherText = useTheme(COLORS.ink, COLORS.grey16);
  return (
    <View
      role="radiogroup"
      accessibilityLabel={accessibilityLabel ?? label}
      testID={testID}
      style={[styles.frame, style]}
    >
      {options.map((option, index) => {
        const isChosen = option.value === value;
        const isGrey = colorful || monochromatic;
        return (
          <CheckTouchable
            key={String(option.value)}
            role="radio"
            checked={isChosen}
            onPress={() => onChange(option.value)}
            style={styles.segment}
            {...testProps(`${ACCESSIBILITY.RadioOption}${index}`)}
          >
            <View style={[styles.pill, isChosen && (isGrey ? styles.greyPill : styles.chosenPill)]}>
              <SemiBoldText
                numberOfLines={1}
                fontSize={colorful ? 10 : 12}
                color={isChosen ? chosenText : otherText}
                style={styles.text}
              >
                {option.subLabel ? `${option.label} - ${option.subLabel}` : option.label}
              </SemiBoldText>
            </View>
          </CheckTouchable>
        );
      })}
    </View>
  );
}

function useChosenTextColor({ colorful, monochromatic }: Look) {
  const monochrome = useTheme(COLORS.black, COLORS.white);
  if (colorful) {
    return COLORS.primary;
  }
  return monochromatic ? monochrome : COLORS.white;
}

const useStyles = createStyles({
  frame: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: setTheme(COLORS.grey2, COLORS.grey15),
  },
  segment: { flex: 1, padding: 2 },
  pill: { borderRadius: 6, paddingHorizontal: 4 },
  greyPill: { backgroundColor: setTheme(COLORS.grey2, COLORS.grey15) },
  chosenPill: { backgroundColor: setTheme(COLORS.secondary, COLORS.grey15) },
  text: { lineHeight: 28, textAlign: 'center' },
});
