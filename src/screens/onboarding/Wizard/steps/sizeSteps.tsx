/*
 * Draws the wizard's size steps: jeans, T-shirt and height. The first two share `SizeChoiceField`,
 * which reads a list from the wizard form, shows it as a grid of tiles and writes the pressed size
 * back. Jeans add a choice of unit, and a change of unit rewrites the chosen sizes. Height leaves
 * input and messages to `HeightField` and merely holds back Next while the form's status is
 * invalid.
 */
import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { HeightField } from '@/components/onboarding/measurements/HeightField';
import { toSizes } from '@/components/onboarding/sizes/sizesForm';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useJeansSizeOptions } from '@/hooks/onboarding/sizeMap';
import { t } from '@/i18n/t';
import { IN_UNIT } from '@/state/account/measurements';
import { JEAN_UNITS, TOP_SIZE_OPTIONS } from '@/state/account/profileTexts';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { CheckMark } from '@/ui/CheckMark/CheckMark';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import type { FormOption } from '@/ui/Field/option';
import { FormRadio } from '@/ui/Form/choiceFields';
import { useField, useFormState } from '@/ui/Form/useForm';
import { BoldText, Info } from '@/ui/Text/Text';
import { useWizardForm } from '../formContext';
import { WizardStepContainer } from '../WizardLayout';

/**
 * `name` is limited to the two form fields that hold sizes as a list; `options` and `numColumns`
 * pass through to the grid untouched.
 */
type Props = {
  name: 'jeansStyle' | 'tshirtSize';
  title: string;
  options: readonly FormOption<string>[];
  numColumns: number;
  /** Stands between the question and the sizes. */
  children?: ReactNode;
};

/** Asks for one size, which the form holds as a list. */
function SizeChoiceField({ name, title, children, ...grid }: Props) {
  // A press replaces the whole list with the one size, so two tiles can't be picked by pressing,
  // and pressing the chosen tile again keeps it chosen.
  const field = useWizardForm().field(name);
  // The choice needs no typing, so a keyboard left up by an earlier step would merely cover the
  // tiles.
  useMountEffect(() => Keyboard.dismiss());
  return (
    <>
      <SizeQuestionHeader title={title} info={t('wizard.selectSizes')} />
      {children}
      <SizeCheckboxGrid
        {...grid}
        selected={toSizes(useField(field).value)}
        onItemPress={size => field.set([size])}
      />
    </>
  );
}

function SizeQuestionHeader({ title, info }: { title: string; info: string }) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <BoldText role="heading" fontSize={16} style={styles.title}>
        {title}
      </BoldText>
      <Info>{info}</Info>
    </View>
  );
}

/**
 * The grid holds no choice of its own: it shows `selected` and reports presses.
 */
type GridProps = Pick<Props, 'options' | 'numColumns'> & {
  selected: readonly string[];
  onItemPress: (size: string) => void;
};

/**
 * Compares by `value` and shows `label`. A selected size that is missing from `options` has no
 * tile, so nothing looks checked for it.
 */
function SizeCheckboxGrid({ options, selected, onItemPress, numColumns }: GridProps) {
  const styles = useStyles();
  return (
    <View style={styles.grid}>
      {options.map(({ value, label }) => (
        <SizeCheckboxTile
          key={value}
          label={label}
          active={selected.includes(value)}
          onPress={() => onItemPress(value)}
          numColumns={numColumns}
        />
      ))}
    </View>
  );
}

type TileProps = { label: string; active: boolean; onPress: () => void; numColumns: number };

/**
 * The width is a percentage cut down to two decimals: 3 columns give floor(3333.33) / 100 =
 * 33.33%, and 2 give 50%. Cutting rather than rounding up keeps a full row at or below 100%; a sum
 * above that would wrap the last tile onto the next line.
 */
function SizeCheckboxTile({ label, active, onPress, numColumns }: TileProps) {
  const styles = useStyles();
  return (
    <CheckTouchable
      role="checkbox"
      checked={active}
      onPress={onPress}
      testID={`${ACCESSIBILITY.SizeSelection}${label}`}
      style={[styles.cell, { width: `${Math.floor(10_000 / numColumns) / 100}%` }]}
    >
      <View style={styles.tile}>
        <BoldText fontSize={18}>{label}</BoldText>
        <CheckMark checked={active} />
      </View>
    </CheckTouchable>
  );
}

/**
 * The unit decides which sizes are offered. As long as there is no unit, or no options for it, the
 * grid is empty while the unit's radio buttons still show.
 */
export function JeansSizeStep() {
  const styles = useStyles();
  const form = useWizardForm();
  const [options, convert, hasSizeMap] = useJeansSizeOptions();
  const unit = useField(form.field('sizing')).value;
  // Sizes chosen in the old unit have no meaning in the new one, so they are converted from
  // `previous` to `unit`. The list is read from the form at that moment, and the result replaces
  // it.
  useOnChange(unit, previous => {
    const sizes = form.field('jeansStyle');
    // Without a size map the chosen sizes stay as they are.
    if (hasSizeMap) {
      sizes.set([...convert(unit, previous, toSizes(sizes.get().value))]);
    }
  });
  return (
    <WizardStepContainer>
      <SizeChoiceField
        name="jeansStyle"
        title={t('wizard.jeansSizeTitle')}
        options={(unit && options[unit]) ?? []}
        numColumns={3}
      >
        <FormRadio field={form.field('sizing')} options={JEAN_UNITS} style={styles.units} />
      </SizeChoiceField>
    </WizardStepContainer>
  );
}

/**
 * Has no `WizardStepContainer`, unlike its neighbours: it puts no condition on Next and can leave
 * the button to the wizard's common footer.
 */
export function TShirtSizeStep() {
  return (
    <SizeChoiceField
      name="tshirtSize"
      title={t('wizard.tShirtSizeTitle')}
      options={TOP_SIZE_OPTIONS}
      numColumns={2}
    />
  );
}

/**
 * A status without `isInvalid` counts as valid, so Next is open until the form reports otherwise.
 * The unit comes from the form's values, and whatever isn't `IN_UNIT` is treated as not being
 * inches.
 */
export function HeightStep() {
  const form = useWizardForm();
  const isOutOfRange = useFormState(form, ({ status }) => !!status.isInvalid);
  const isInInches = useFormState(form, ({ values }) => values.heightUnit === IN_UNIT);
  return (
    <WizardStepContainer nextButtonDisabled={isOutOfRange}>
      <HeightField form={form} isHeightInInches={isInInches} autoFocus displayScreenError />
    </WizardStepContainer>
  );
}

/**
 * The grid's side margin of -4 cancels the cells' padding of 4 at the outer edges. Tiles thus line
 * up with the header and stand 8 apart; change the two numbers together.
 */
const useStyles = createStyles({
  header: { rowGap: 4, marginBottom: 16 },
  title: { textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
  cell: { height: 96, padding: 4 },
  tile: {
    flex: 1,
    rowGap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey24),
  },
  units: { marginBottom: 16 },
});
