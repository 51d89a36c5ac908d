import DateTimePicker from '@react-native-community/datetimepicker';
import { useCallback } from 'react';
import { IS_ANDROID } from '@/config/build';
import type { DatePicker, PickerProps } from './types';

function Picker({ mode, value, minDate, label, isDark, onPick, onDismiss }: PickerProps) {
  const onValueChange = useCallback((_: unknown, date: Date) => onPick(date), [onPick]);
  const shared = { mode, value, minimumDate: minDate, onValueChange, onDismiss };
  return IS_ANDROID ? (
    <DateTimePicker {...shared} />
  ) : (
    // The default of iOS is a small field that needs one more tap.
    <DateTimePicker
      {...shared}
      display={mode === 'date' ? 'inline' : 'spinner'}
      themeVariant={isDark ? 'dark' : 'light'}
      accessibilityLabel={label}
    />
  );
}

export const datePicker: DatePicker = { isDialog: IS_ANDROID, Picker };
