/*
 * Puts the native date picker behind the app's own props, and tells callers through `isDialog`
 * which of its two behaviours to expect.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useCallback } from 'react';
import { IS_ANDROID } from '@/config/build';
import type { DatePicker, PickerProps } from './types';

function Picker({ minDate, maxDate, label, isDark, onPick, ...picker }: PickerProps) {
  // Drops the event that comes first. The function stays the same as long as `onPick` does, which
  // keeps Android's dialog from opening anew.
  const onValueChange = useCallback((_: unknown, date: Date) => onPick(date), [onPick]);
  const shared = { ...picker, minimumDate: minDate, maximumDate: maxDate, onValueChange };
  return IS_ANDROID ? (
    <DateTimePicker {...shared} />
  ) : (
    // The default of iOS is a small field that needs one more tap.
    <DateTimePicker
      {...shared}
      display={picker.mode === 'date' ? 'inline' : 'spinner'}
      themeVariant={isDark ? 'dark' : 'light'}
      accessibilityLabel={label}
    />
  );
}

export const datePicker: DatePicker = { isDialog: IS_ANDROID, Picker };
