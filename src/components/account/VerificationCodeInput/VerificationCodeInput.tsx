/*
 * Shows a verification code as a row of cells that mirror one real text field. What is typed,
 * pasted or filled in is reduced to digits, saved in the store, and comes back from there as the
 * text of both the field and the cells. The cells only draw; focus and input belong to the field.
 * The error flag also comes from the store and colours all cells at once.
 */
import { type Ref, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { PIN_COUNT } from '@/config/phoneVerification';
import { screenSmallWidth, screenWidth } from '@/config/screen';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { COLORS } from '@/theme/colors';
import { noFocusRing } from '@/theme/fragments';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

const { selectHasVerificationError, selectResendTimestamp, selectVerificationCode } =
  phoneCredentials.selectors;
const { setVerificationCode, setVerificationError } = phoneCredentials.creators;

const CELL_SIZE = screenWidth <= screenSmallWidth ? 45 : 50;
/**
 * The cells' indexes, made once, as the number of cells is fixed.
 */
const CELLS = Array.from({ length: PIN_COUNT }, (_, index) => index);

type Props = { inputRef?: Ref<TextInputInstance> };

/** The code that was texted to the customer. Another one starts with empty cells and the focus. */
export function VerificationCodeInput({ inputRef }: Props) {
  const code = useAppSelector(selectVerificationCode);
  const hasError = useAppSelector(selectHasVerificationError);
  // Serves as the key of `Cells`. A new timestamp mounts them afresh, which runs `autoFocus`
  // again. The code lives in the store, so the remount alone does not empty it.
  const resendTimestamp = useAppSelector(selectResendTimestamp);
  const saveCode = useAction(setVerificationCode);
  const saveError = useAction(setVerificationError);
  return (
    <Cells
      key={resendTimestamp}
      inputRef={inputRef}
      code={code}
      hasError={hasError}
      onChange={next => {
        // Only a complete code closes the keyboard and clears the error. While fewer digits are
        // there, an earlier error stays visible.
        if (next.length === PIN_COUNT) {
          Keyboard.dismiss();
          saveError(null);
        }
        saveCode(next);
      }}
    />
  );
}

/**
 * `onChange` receives digits only, and at most `PIN_COUNT` of them: "1-2 3" arrives as "123" if
 * there is room for three.
 */
type CellsProps = Props & { code: string; hasError: boolean; onChange: (code: string) => void };

/** One text field lies under the cells, so that codes can be pasted and filled in. */
function Cells({ inputRef, code, hasError, onChange }: CellsProps) {
  const styles = useStyles();
  // Starts as true because the field takes the focus on mount; the first cell is thus marked from
  // the first render.
  const [isFocused, setIsFocused] = useState(true);
  // The cell that the next digit will fill: an empty code marks cell 0, one digit marks cell 1. A
  // full code would point past the end, so the last cell stays marked.
  const current = Math.min(code.length, PIN_COUNT - 1);
  return (
    <View style={styles.row}>
      <TextInput
        ref={inputRef}
        autoFocus
        // A wrong code is typed over as a whole.
        selectTextOnFocus
        caretHidden
        allowFontScaling={false}
        value={code}
        onChangeText={text => onChange(text.replace(/\D/g, '').slice(0, PIN_COUNT))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        accessibilityLabel={t('verifyPhone.title')}
        aria-invalid={hasError}
        style={[styles.field, noFocusRing]}
      />
      {CELLS.map(index => (
        <View
          key={index}
          aria-hidden
          style={[
            styles.cell,
            isFocused && index === current && styles.focusedCell,
            hasError && styles.wrongCell,
          ]}
        >
          <SemiBoldText fontSize={20}>{code[index]}</SemiBoldText>
        </View>
      ))}
    </View>
  );
}

/**
 * The field fills the row beneath the cells, and these let touches through, so a tap on any cell
 * focuses the field. In the style list the wrong cell's border comes after the focused one's and
 * wins.
 */
const useStyles = createStyles({
  row: { width: 224, flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'center' },
  cell: {
    pointerEvents: 'none',
    width: CELL_SIZE,
    height: CELL_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.lightGray, COLORS.grey17),
    backgroundColor: setTheme(COLORS.white, COLORS.containerBackground),
  },
  focusedCell: { borderColor: setTheme(COLORS.lightBlue, COLORS.white) },
  wrongCell: { borderColor: COLORS.strongRed },
  // The field's own small text stays hidden behind the first cell.
  field: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    fontSize: 16,
  },
});
