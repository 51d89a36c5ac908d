import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { t } from '@/i18n/t';
import { inputWithMaxTwoDigits, inputWithoutDecimalParts } from '@/state/account/measurements';
import { LENGTH_UNITS } from '@/state/account/profileTexts';
import { TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { FormRadio } from '@/ui/Form/choiceFields';
import type { Form as FormOf } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormTextField, type FormTextFieldProps } from '@/ui/Form/FormTextField';
import { FieldErrorText } from './FieldErrorText';

export type HeightValues = Partial<
  Record<'heightUnit' | 'heightCm' | 'heightFt' | 'heightIn', string>
>;

export type HeightLook = {
  /** A form with these fields, and maybe others. */
  form: Omit<FormOf<HeightValues>, 'configure' | 'reset'>;
  isHeightInInches: boolean;
  displayUnitsSwitch?: boolean;
  autoFocus?: boolean;
  /** One message under the fields, in place of their own. */
  displayScreenError?: boolean;
  enableAccessory?: boolean;
  heightFtLabel?: string;
  heightInLabel?: string;
  testIdFt?: string;
  testIdIn?: string;
  testIdCm?: string;
};

type Props = HeightLook & {
  inchesRef: Ref<TextInputInstance>;
  rangeError: string | undefined;
  /** The height that was entered breaks the form's rules. */
  isWrong: boolean;
};

// Rounds only what is shown: converted values keep their decimals in the form.
const twoWholeDigits = (text: string) => inputWithMaxTwoDigits(inputWithoutDecimalParts(text));

export function HeightFieldView({
  form,
  isHeightInInches,
  displayUnitsSwitch = true,
  autoFocus,
  displayScreenError = false,
  enableAccessory = true,
  heightFtLabel = t('measurements.heightFt'),
  heightInLabel = t('measurements.heightIn'),
  testIdFt = TEST_IDS.heightFeetInput,
  testIdIn = TEST_IDS.heightInchInput,
  testIdCm = TEST_IDS.heightCmInput,
  inchesRef,
  rangeError,
  isWrong,
}: Props) {
  const shared = { enableAccessory, hideInlineError: displayScreenError };
  return (
    <Form>
      <View>
        {displayUnitsSwitch && (
          <FormRadio field={form.field('heightUnit')} options={LENGTH_UNITS} style={styles.units} />
        )}
        <View style={[styles.row, displayUnitsSwitch && styles.inset]}>
          {isHeightInInches ? (
            <>
              <NumberInput
                {...shared}
                field={form.field('heightFt')}
                label={heightFtLabel}
                maxLength={1}
                normalize={twoWholeDigits}
                returnKeyType="next"
                submitBehavior="submit"
                autoFocus={autoFocus}
                testID={testIdFt}
              />
              <NumberInput
                {...shared}
                field={form.field('heightIn')}
                label={heightInLabel}
                innerRef={inchesRef}
                maxLength={2}
                normalize={twoWholeDigits}
                testID={testIdIn}
              />
            </>
          ) : (
            <NumberInput
              {...shared}
              field={form.field('heightCm')}
              label={t('measurements.heightCm')}
              maxLength={3}
              normalize={inputWithoutDecimalParts}
              autoFocus={autoFocus}
              testID={testIdCm}
            />
          )}
        </View>
        {rangeError && <FieldErrorText isInline={!displayScreenError}>{rangeError}</FieldErrorText>}
        {displayScreenError && isWrong && (
          <FieldErrorText>{t('form.heightInvalid')}</FieldErrorText>
        )}
      </View>
    </Form>
  );
}

function NumberInput({ label, ...input }: FormTextFieldProps & { label: string }) {
  return (
    <DarkField label={label} style={styles.field}>
      <FormTextField
        keyboardType="number-pad"
        returnKeyType="done"
        hasResetButton
        // A browser's keyboard, or a paste, brings letters too.
        onChangeText={text => input.field.set(text.replace(/\D/g, ''))}
        {...input}
      />
    </DarkField>
  );
}

const styles = StyleSheet.create({
  units: { marginHorizontal: 16, marginBottom: 24 },
  row: { flexDirection: 'row', columnGap: 4 },
  inset: { marginHorizontal: 16 },
  field: { flex: 1 },
});
