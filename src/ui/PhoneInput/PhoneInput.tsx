import { StyleSheet, View } from 'react-native';
import { InputMask } from '@/ui/InputMask/InputMask';
import { RegularText } from '@/ui/Text/Text';
import type { InputViewProps } from '@/ui/TextInput/InputView';
import { PHONE_NUMBER_PREFIX } from '@/utils/validators';
import { normalizePhone } from './phoneNumbers';

const MASK = '([000]) [000]-[0000]';

/**
 * Drops the country's prefix, typed or filled in with the number. No area code begins with 1. On a slow
 * phone the next digits may stand behind it before the mask is drawn.
 */
const dropPrefix = (text: string) => {
  const digits = text.replace(/\D/g, '');
  return /^\+?1\d*$/.test(text) || /^1\d{10}$/.test(digits) ? digits.slice(1) : text;
};

/** For the `Component` of a text field. The prefix is drawn, never typed. */
export function PhoneInput({ value, disabled, ...input }: InputViewProps) {
  return (
    <InputMask
      mask={MASK}
      placeholder={disabled ? undefined : '(310) 555-0123'}
      LeftIcon={Prefix}
      autoComplete="tel"
      {...input}
      keyboardType="phone-pad"
      disabled={disabled}
      value={normalizePhone(value || '')}
      clean={dropPrefix}
    />
  );
}

function Prefix() {
  return (
    <View style={styles.prefix}>
      <RegularText style={styles.text}>{PHONE_NUMBER_PREFIX}</RegularText>
    </View>
  );
}

const styles = StyleSheet.create({
  prefix: { width: 20, height: 20 },
  text: { lineHeight: 20, textAlign: 'right' },
});
