import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import Animated from 'react-native-reanimated';
import { IS_IOS } from '@/config/build';
import { useIsKeyboardShown, useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { InputView } from '@/ui/TextInput/InputView';
import { useEasedScale } from '../useEasedScale';
import { useAmountContext } from './AmountProvider';

export function AmountInput() {
  const styles = useStyles();
  const field = useRef<TextInputInstance>(null);
  const { text, shownAmount, isTyping, startTyping, type, endTyping } = useAmountContext();
  const leaveField = (wasOn: boolean) => {
    if (wasOn) {
      field.current?.blur();
    }
  };
  // Android's back button closes the keyboard and leaves the focus where it is.
  useOnChange(useIsKeyboardShown(), leaveField);
  useOnChange(isTyping, leaveField);
  return (
    <InputView
      inputRef={field}
      accessibilityLabel={t('payout.selectAmount')}
      keyboardType="decimal-pad"
      selectTextOnFocus
      value={text}
      onFocus={startTyping}
      onChangeText={type}
      onBlur={endTyping}
      style={styles.box}
      inputStyle={[styles.text, IS_IOS && shownAmount === null && styles.invalid]}
    />
  );
}

/** Shows only while the amount is typed. */
export function AmountUnderline() {
  const scale = useEasedScale(useAmountContext().isTyping ? 1 : 0);
  const width = useLayout().screenWidth / 2;
  return <Animated.View style={[useStyles().underline, { width }, scale]} />;
}

const useStyles = createStyles({
  box: { alignSelf: 'stretch', borderWidth: 0 },
  text: {
    minHeight: 72,
    fontSize: 50,
    fontWeight: '500',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: COLORS.primary,
  },
  invalid: { color: COLORS.error },
  underline: { height: 1, backgroundColor: setTheme(COLORS.black, COLORS.white) },
});
